using injection;
using pellatrove.locale;
using pellatrove.windows;
using quorlin.text;

namespace pollywink.windows;

/// <summary>Adds a caption to the goals, and this game's list of friends.</summary>
public class PollywinkLevelStartDialog : LevelStartDialog
{
    [Element("PopupCanvas.tfGoals")] protected TextField _tfGoals;

    public override void setTranslations()
    {
        base.setTranslations();
        _tfGoals.text = T.capitals(T.domainText(TRANSLATION_DOMAIN, "txtGoalLabel"));
    }

    public override FriendsTopPanel createFriendsTop() => new PollywinkFriendsTopPanel();
}
