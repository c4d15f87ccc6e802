/*
 * Fills one row, built from a JSON layout, with a task's text, icon and progress, and shows either
 * the count or the completed ribbon. setContent can be called again on the same row: it replaces
 * the icon and the callback, and a tap reaches that callback through triggered.
 */
using injection;
using pellatrove.game.quests;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.field.quorlinImp;
using quorlin.display;
using quorlin.text;

namespace pollywink.windows;

/// <summary>One errand, and how far the player has come with it.</summary>
public class QuestItem : UIConstructor
{
    const string TEXTS = QuestDialog.TRANSLATION_DOMAIN;

    [Element("tfQuestDescr")] protected TextField _tfDescription;
    [Element("ContainerQuestIcon")] protected DisplayObjectContainer _containerIcon;
    [Element("CheckDone")] protected DisplayObject _check;
    [Element("BlockProgress")] protected DisplayObject _progress;
    [Element("BlockProgress.tfProgress")] protected TextField _tfProgress;
    [Element("RibbonCompleted")] protected DisplayObject _ribbon;
    [Element("RibbonCompleted.tfQuestDescr")] protected TextField _tfCompleted;

    protected Action? _clickCallback;

    public QuestItem() => buildFrom("QuestItem.json");

    /// <param name="clickCallback">Lets the player do it now; none for what is done on a board.</param>
    public virtual void setContent(QuestData task, Action? clickCallback)
    {
        // Only 1 means done. Any other value leaves the row in progress, even when count has
        // reached need.
        var isDone = task.completed == 1;
        _progress.visible = !isDone;
        _ribbon.visible = _check.visible = isDone;
        _tfProgress.text = FormattableString.Invariant($"{task.count}/{task.need}");
        _tfDescription.text = T.domainText(TEXTS, task.type ?? "", [task.need]);
        _tfCompleted.text = T.domainText(TEXTS, "completed");
        showIcon(RequirementsIconsHelper.getIconByName(task.type ?? ""));

        // Touch is switched off first, so a row refilled with a null callback stops reacting. It
        // is switched on again only when there is something to call.
        deactivateTouch();
        _clickCallback = clickCallback;
        if (clickCallback != null) initTouch(false);
    }

    public override void triggered() => _clickCallback?.Invoke();

    void showIcon(string name)
    {
        _containerIcon.removeChildren(dispose: true);
        _containerIcon.addIcon(AtlasManager.uiAtlases.getTexture(name)!);
    }
}
