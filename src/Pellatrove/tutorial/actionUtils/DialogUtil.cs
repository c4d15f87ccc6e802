using System;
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
        || _actionsData.actionType == TutorialActionsData.ACTION_REQUIREMENT;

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

    /// <summary>Mobile devices may have a text of their own, and so may groups of players.</summary>
    public virtual string domainText()
    {
        var (group, level) = (_constructor.tutorialData.testAB, _constructor.level);
        string[] ids = [getTextId(_actionsData.actionId, level, group, true), getTextId(_actionsData.actionId, level, group, false)];
        var id = Array.Find(ids[(Repository.getInstance().isMobile ? 0 : 1)..], static id => T.existsId(T.createIdForDomain(TEXT_DOMAIN, id)));
        return T.domainText(TEXT_DOMAIN, id ?? getTextId(_actionsData.actionId, level, 0, false));
    }

    public virtual string getTextId(int actionId, int level, int group, bool mobile) =>
        FormattableString.Invariant($"group{group}_level{level}_action{actionId}{(mobile ? "_mobile" : "")}");

    void onButtonClick()
    {
        _constructor.analyticsSendDoneStep();
        _constructor.closeMessageCallback();
    }
}
