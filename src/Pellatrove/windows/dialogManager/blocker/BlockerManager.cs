using quorlin.display;

namespace pellatrove.windows.dialogManager.blocker;

/// <summary>The layer of the blockers, which keep the player from touching what lies below them.</summary>
public class BlockerManager() : BaseLayer("LayerDialogOverlay")
{
    /// <summary>Behind dialogs it is as dark as this.</summary>
    const float VEIL = 0.7f;

    protected readonly List<BlockerLayerBase> _layers = [];
    protected BlockerLayerAlpha? _currentVisibleBlocker;

    /// <summary>The veil behind dialogs, which they all share. Each has to destroy it once.</summary>
    public virtual BlockerLayerBase createBlocker()
    {
        var veil = _currentVisibleBlocker;
        if (veil == null) addLayer(veil = new BlockerLayerAlpha(this, 0x000000, VEIL));
        veil.incrementUseCount();
        veil.playAppear();
        return _currentVisibleBlocker = veil;
    }

    /// <summary>Shows what lies below it out of focus.</summary>
    public virtual BlockerLayerBase createBlurBlocker()
    {
        var blocker = new BlockerLayerBlur(this);
        addLayer(blocker);
        setChildIndex(blocker, 0);
        return blocker;
    }

    public virtual BlockerLayerBase createTransparentBlocker()
    {
        var blocker = new BlockerLayerInvisible(this);
        addLayer(blocker);
        return blocker;
    }

    public virtual void addLayer(BlockerLayerBase layer)
    {
        addChild(layer);
        _layers.Add(layer);
        layer.init();
    }

    /// <summary>The next dialog gets a new veil.</summary>
    public virtual void resetCurrentVisibleBlocker() => _currentVisibleBlocker = null;

    public virtual void removeLayer(BlockerLayerBase layer)
    {
        _layers.Remove(layer);
        removeChild(layer);
    }

    /// <summary>Takes one use from every blocker, the newest first.</summary>
    public virtual void unlockAll()
    {
        for (var i = _layers.Count - 1; i >= 0; i--) _layers[i].destroy();
    }
}
