using pellatrove.domain.tutorial;
using quorlin.display;

namespace pellatrove.tutorial.actionUtils.mapActions;

/// <summary>Tells the player something on the map.</summary>
public class MapDialogUtil : TutorialMapActionUtil
{
    public override DisplayObject? target => _constructor.getDialogTarget(_actionsData);

    public override void execute(Action callback)
    {
        if (_actionsData.dialogData is not { show: true } message) return;

        var hasButton = message.buttonCallback == TutorialActionDialogData.CLOSE_DIALOG;
        if (message.drawBlocker) _tutorialView.drawBlocker();
        _tutorialView.showDialog(domainText(), message, _container.target, hasButton ? _constructor.dialogClosed : null);
    }

    public override void dispose() => _tutorialView.hideDialog();

    public virtual string domainText()
    {
        var lesson = _constructor.tutorialData;
        return DialogUtil.findText((group, mobile) => getTextId(lesson.stepData, getActionType(), group, mobile), lesson.testAB);
    }

    /// <summary>Boosters have texts of their own.</summary>
    public virtual string? getActionType() => _actionsData.booster;

    static string getTextId(TutorialStepData lesson, string? actionType, int group, bool mobile) => string.Join('_', new[]
    {
        FormattableString.Invariant($"group{group}"), lesson.tutorialType, actionType,
        lesson.replay > 0 ? FormattableString.Invariant($"replay{lesson.replay}") : null, mobile ? "mobile" : null,
    }.Where(static part => part != null));
}
