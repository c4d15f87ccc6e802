/*
 * Lays a display object over the whole stage and past its edges, and keeps it fitted as the window
 * changes. The manager adds the layer and then calls init, which builds the background through
 * createBack and starts listening for resizes. destroy takes the layer out of the manager and
 * disposes it, which ends the listening.
 */
using pellatrove.domain;
using pellatrove.ui;
using quorlin.display;
using vantex.events;

namespace pellatrove.windows.dialogManager.blocker;

/// <summary>Covers the whole window, and takes every touch.</summary>
public abstract class BlockerLayerBase(BlockerManager manager) : Sprite
{
    /// <summary>How far it reaches over every edge, so that no gap opens while the window changes its size.</summary>
    public const double EXTRA_SIZE = 512;

    protected readonly BlockerManager _manager = manager;
    protected DisplayObject? _background;
    protected bool _destroyed;

    public virtual void init()
    {
        _background = createBack();
        // Sized by hand once, since the listener below only hears later changes.
        onResize(null);
        addChild(_background);
        Repository.getInstance().resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
    }

    public virtual void updateVisibility(bool flag)
    {
        if (!_destroyed) visible = flag;
    }

    public virtual void destroy()
    {
        // A second call does nothing, so the layer is removed and disposed once.
        if (_destroyed) return;

        _manager.removeLayer(this);
        dispose();
        _destroyed = true;
    }

    public virtual bool isRemovableLayer() => true;

    public virtual void onResize(Event? e)
    {
        if (_background == null) return;

        var repository = Repository.getInstance();
        // A stage 800 wide gives x = -512 and width 800 + 1024 = 1824, so 512 stick out on either
        // side.
        _background.x = _background.y = -(float)EXTRA_SIZE;
        _background.width = repository.stageWidth + 2 * (float)EXTRA_SIZE;
        _background.height = repository.stageHeight + 2 * (float)EXTRA_SIZE;
    }

    protected abstract DisplayObject createBack();

    public override void dispose()
    {
        Repository.getInstance().resizer.removeEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
        base.dispose();
    }
}
