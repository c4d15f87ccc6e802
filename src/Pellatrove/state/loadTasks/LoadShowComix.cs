using injection;
using pellatrove.state.loadViews;
using pellatrove.ui.comix;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;

namespace pellatrove.state.loadTasks;

/// <summary>Shows the comic strip of a level, once in each run of the game.</summary>
public class LoadShowComix : AbstractLoadTask
{
    static readonly List<string> _sessionAlreadySeenComixes = [];

    [Injected] protected DialogManager _dialogManager;
    [Injected] protected ILoadView _loadView;

    public override double percents => 0;
    public override bool needLoad() => _state is LevelState;

    public override void loadInternal()
    {
        var comix = ((LevelState)_state).dataSources.comixData;
        if (comix == ComixDialogData.NONE || _sessionAlreadySeenComixes.Contains(comix.key)
            || !_dialogManager.hasWindow(DialogList.COMIX_DIALOG))
        {
            dispatchCompleteEvent();
            return;
        }
        _sessionAlreadySeenComixes.Add(comix.key);
        _loadView.progressVisible = false;
        _dialogManager.forceCreateWindow(DialogList.COMIX_DIALOG, new ComixDialogParams(comix, completeShowComix));
    }

    public override void destroy() { }

    void completeShowComix()
    {
        reportStage("PreloaderTaskShowComix");
        _loadView.progressVisible = true;
        dispatchCompleteEvent();
    }
}
