using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.locale;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Tells the player what to do.</summary>
public class DialogUtil : TutorialLevelActionUtil
{
    public const string TEXT_DOMAIN = "tutorial";

    /// <summary>Where the player does nothing but read, only the button leads on.</summary>
    bool hasButton => _actionsData.dialogData!.buttonCallback == TutorialActionDialogData.CLOSE_DIALOG
        || _actionsData.actionType is TutorialActionsData.ACTION_REQUIREMENT or TutorialActionsData.ACTION_BOSS_REQUIREMENT
            or TutorialActionsData.ACTION_BOSS_PROGRESS;

    public override void execute(Action callback)
    {
        if (_actionsData.dialogData is not { show: true } message)
        {
            callback();
            return;
        }
        if (message.drawBlocker) _tutorialView.drawBlocker();
        if (!hasButton) callback();
        _constructor.moves = message.moves - 1;
        _tutorialView.showDialog(domainText(), message, _container.target, hasButton ? onButtonClick : null);
    }

    public override void dispose() => _tutorialView.hideDialog();

    public virtual string domainText() => findText(
        (group, mobile) => getTextId(_actionsData.actionId, _constructor.level, group, mobile), _constructor.tutorialData.testAB);

    /// <summary>Mobile devices may have a text of their own, and so may groups of players.</summary>
    /// <param name="id">Names the text for a group, and for mobile devices or all.</param>
    public static string findText(Func<int, bool, string> id, int group)
    {
        string[] ids = [id(group, true), id(group, false)];
        var found = Array.Find(ids[(Repository.getInstance().isMobile ? 0 : 1)..], static id => T.existsId(T.createIdForDomain(TEXT_DOMAIN, id)));
        return T.domainText(TEXT_DOMAIN, found ?? id(0, false));
    }

    public virtual string getTextId(int actionId, int level, int group, bool mobile) =>
        FormattableString.Invariant($"group{group}_level{level}_action{actionId}{(mobile ? "_mobile" : "")}");

    void onButtonClick()
    {
        _constructor.analyticsSendDoneStep();
        _constructor.closeMessageCallback();
    }
}
