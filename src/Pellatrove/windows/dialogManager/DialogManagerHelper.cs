using pellatrove.windows.@base;
using quorlin.display;
using vantex.errors;

namespace pellatrove.windows.dialogManager;

/// <summary>Knows the class of each dialog, and puts dialogs and the wait screen into their layers.</summary>
public class DialogManagerHelper(DialogManager manager)
{
    protected readonly DialogManager _manager = manager;
    protected readonly Dictionary<string, Type> _registedDialogs = [];
    protected WaitLoader? _waitLoader;
    protected bool _waitLoaderVisible;

    static ApplicationLayers layers => ApplicationLayers.getInstance();

    public virtual bool isDialogRegistred(string name) => _registedDialogs.ContainsKey(name);

    public virtual IDialogWindow makeWindow(DialogQueueNode data)
    {
        var window = (IDialogWindow)Activator.CreateInstance(_registedDialogs[data.windowName])!;
        getDialogContainer(window).addChild((DisplayObject)window);
        return window;
    }

    public virtual void removeWindow(IDialogWindow window) => ((DisplayObject)window).removeFromParent();

    public virtual DisplayObjectContainer getDialogContainer(IDialogWindow dialog) =>
        dialog.getDialogContainerName() == DialogWindowConstants.CONTAINER_TOP ? layers.dialogLayerTop : layers.dialogLayer;

    /// <param name="dialogClass">A <see cref="DialogWindowQuorlin"/> that can be made without arguments.</param>
    public virtual void registerDialog(string key, Type dialogClass)
    {
        if (!_registedDialogs.TryAdd(key, dialogClass)) throw new Error($"Dialog {key} is already registered");
    }

    /// <summary>Each game has its own.</summary>
    public virtual void registerDialogs() { }

    public virtual void initWaitView()
    {
        if (_waitLoader == null) _waitLoader = new WaitLoader();
        else _waitLoader.hide();
        layers.dialogLayerTop.addChild(_waitLoader);
    }

    public virtual void setWaitScreenVisible(bool visible, bool animation, bool back)
    {
        if (_waitLoader is not { disposed: false }) return;

        _waitLoaderVisible = visible;
        if (!visible)
        {
            _waitLoader.hide();
            return;
        }
        _waitLoader.parent?.setChildIndex(_waitLoader, -1);
        _waitLoader.show(animation, back);
    }

    public virtual bool isWaitViewVisible() => _waitLoaderVisible;
}
