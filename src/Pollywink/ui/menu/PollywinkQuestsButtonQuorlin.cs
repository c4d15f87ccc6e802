using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using quorlin.text;

namespace pollywink.ui.menu;

/// <summary>Leads to the player's tasks.</summary>
public class PollywinkQuestsButtonQuorlin : UIButton
{
    [Element("tfTitle")] protected TextField? tfTitle;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        onLangChanged();
        visible = !Repository.getInstance().isMobile && Repository.getInstance().user.quest.available;
    }

    public override void onLangChanged() => tfTitle?.text = T.domainText("questDialog", "btnQuest");

    public override void triggered()
    {
        CategoryInterface.buttonClickState("btnQuest");
        Repository.getInstance().dialogManager.createWindow(DialogList.QUEST_DIALOG);
    }
}
