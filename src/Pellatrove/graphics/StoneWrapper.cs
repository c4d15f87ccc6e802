using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using quorlin.display;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>
/// One stone on the screen: its picture, and the coverings over it. These are not its children but lie at its place in layers
/// of their own.
/// </summary>
public partial class StoneWrapper : Sprite
{
    /// <summary>From this level on nothing is seen of a stone in amber.</summary>
    public const int MIN_AMBER_INVISIBLE_LEVEL = 3;

    protected readonly IEventDispatcher _ed;
    protected readonly StoneLayer _layer;
    protected readonly StoneAssets _stoneAssets;
    protected readonly Dictionary<string, StoneBlockerGfx> _blockers = [];

    protected BaseStoneGfx? _view;
    protected GameStone? _stone;

    // The stone as it was when it was last looked at.
    protected StoneType? _stoneType;
    protected StoneEffect? _stoneEffect;
    protected int _level;
    protected int _blockersLevel;
    protected bool _mark;
    protected bool _mirrowed;

    /// <summary>Whether the last <see cref="update"/> found the stone changed.</summary>
    protected bool _variablesChange;

    public StoneWrapper(GameStone stone, StoneLayer layer, IEventDispatcher pEd, StoneAssets stoneAssets, float x, float y)
    {
        (_stone, _layer, _ed, _stoneAssets) = (stone, layer, pEd, stoneAssets);
        name = nameof(StoneWrapper);
        touchable = touchGroup = true;
        (this.x, this.y) = (x, y);
        update();
    }

    /// <summary>None once the stone is gone from the screen.</summary>
    public virtual GameStone? stone => _stone;

    public virtual StoneType? stoneType => _stoneType;

    /// <summary>None for an empty stone.</summary>
    public virtual BaseStoneGfx? view => _view;

    /// <summary>The name of the layer that the stone rests in.</summary>
    public virtual string defaultLayer => _view?.defaultLayer ?? LayersSortOrder.LAYER_FIELD_STONE_MIDDLE;

    // The stone as it is now

    /// <summary>Shows the stone as the board has it. Coverings lose at most one level each time.</summary>
    public virtual void update()
    {
        if (_stone == null || _stone.stoneType == StoneType.EMPTY || _stone.stoneType == StoneType.RANDOM) return;

        _variablesChange = false;
        if (needsNewView(_stone))
        {
            updateVariables();
            updateView();
        }
        if (_mark != _stone.mark)
        {
            _mark = _stone.mark;
            updateMark();
        }
        updateComponents();
        updateLayer();
    }

    bool needsNewView(GameStone stone) =>
        stone.stoneType != _stoneType || stone.effect != _stoneEffect || stone.mirrored != _mirrowed || stone.destroyBlockers
        || _blockersLevel != stone.getBlockersLevel() && _view?.updateByBlockersLevel() == true
        || _level != stone.getLevel() && _view?.updateByLevel == true;

    public virtual void updateVariables()
    {
        _stoneType = _stone!.stoneType;
        _stoneEffect = _stone.effect;
        _level = _stone.getLevel();
        _mirrowed = _stone.mirrored;
        _blockersLevel = _stone.getBlockersLevel();
        _variablesChange = true;
    }

    /// <summary>Changes the picture, or takes another one if this one can't show such a stone.</summary>
    public virtual void updateView()
    {
        if (_view == null || !StoneViewFactory.isCompatible(_view, _stoneType!))
        {
            _view?.removeFromParent(dispose: true);
            _view = StoneViewFactory.getView(_stoneType!);
            addChild(_view);
        }
        StoneViewFactory.update(_view, _stone!, _stoneAssets);
        _view.beginCreate();
    }

    public virtual void updateMark() => (_view as SimpleStoneGfx)?.updateMark(_mark);

    public virtual void updateComponents()
    {
        var stone = _stone!;
        if (_view != null)
        {
            _view.setDefaulLayer(StoneViewFactory.getDeafaultLayer(stone));
            _view.updateGlow(stone.getLevel());
            updateMirrored();
        }
        updateSandBlocker();
        updateNetBlocker();
        updateAmberBlocker();
        updateInkBlocker();
        updateGfxVisible();
    }

    public virtual void updateMirrored()
    {
        if (_stone != null) _view?.updateMirrored(_stone.mirrored || _stone.mirrorSpawn, _variablesChange);
    }

    public virtual void updateLayer()
    {
        if (_view is not { isConstantLayer: false }) return;
        if (_layer.getDefaultLayer(_view.defaultLayer) is { } layer && layer != parent) layer.addChild(this);
    }

    /// <summary>Thick coverings leave nothing to see of the stone.</summary>
    public virtual void updateGfxVisible() => _view?.setGfxVisible(
        getBlockerLevel(StoneBlockerGfx.STONE_BLOCKER_AMBER) < MIN_AMBER_INVISIBLE_LEVEL
        && getBlockerLevel(StoneBlockerGfx.STONE_BLOCKER_SAND) == 0
        && getBlockerLevel(StoneBlockerGfx.STONE_BLOCKER_INK) < 2);

    // The explosion

    /// <summary>
    /// Shows a hit, and afterwards the stone that is left, or none. Gives the seconds that the picture takes for it.
    /// </summary>
    /// <param name="byStep">Of a stone that lost several levels at once, shows one hit after the other.</param>
    public virtual float explode(bool byStep)
    {
        if (_stone == null) return 0;
        if (_view == null || _stone.silentExplode || _stoneEffect == StoneEffect.CLIMB)
        {
            if (_view != null && !_stone.isDestroyed())
            {
                updateVariables();
                updateView();
            }
            onExplodeComplete();
            return 0;
        }

        StoneViewFactory.explodeUpdate(_view, _stone);
        _view.setFlyEffects(_stone.flyEffects);
        _view.explode();
        if (byStep && _view.needSetCurrentLevel && _stone.level < _view.level) _view.setLevel(_view.level - 1);
        _view.stoneLevel(_stone.getLevel());
        var duration = _view.explodeDuration > 0 ? (float)_view.explodeDuration : 0;
        if (byStep && _view.needSetCurrentLevel && _stone.getLevel() != _view.level && _stoneEffect == _stone.effect)
            return duration;

        forgetDestroyed();
        Delayed.killCallsTo1(onHitComplete);
        if (duration > 0) Delayed.call1(duration + _view.destroyPause, onHitComplete, _stone.isDestroyed());
        else onExplodeComplete();
        return duration;
    }

    /// <summary>A stone that the board has destroyed since shows its last hit, which is yet to come.</summary>
    void onHitComplete(bool wasLast)
    {
        if (wasLast || !_stone!.isDestroyed()) onExplodeComplete();
    }

    /// <summary>The picture stays until its end, but the board no longer counts on it.</summary>
    void forgetDestroyed()
    {
        if (_stone!.isDestroyed() && _layer.getStoneWrapper(_stone) == this) _layer.removeWrapper(_stone, destroyWrapper: false);
    }

    public virtual void onExplodeComplete()
    {
        if (_stone == null) return;

        forgetDestroyed();
        if (_stone.isDestroyed() || !_layer.keepWrapper(this))
        {
            removeFromParent(dispose: true);
            return;
        }
        _layer.wrapperToDefault(this);
        update();
    }

    // The picture

    /// <summary>Whether the player holds the stone.</summary>
    public virtual void setCapture(bool selected) => _view?.setCapture(selected);

    public virtual void setGfxVisible(bool isShow) => _view?.setGfxVisible(isShow);

    public virtual void playOnceAnimation() => _view?.playOnceAnimation();

    /// <summary>A double of the picture, without coverings.</summary>
    public virtual BaseStoneGfx? clone() => (BaseStoneGfx?)_view?.clone();

    public override void dispose()
    {
        if (_stone == null) return;

        Delayed.killCallsTo1(onHitComplete);
        Delayed.killTweensOf(this);
        completeTeleportEffect();
        foreach (var blocker in _blockers.Values) _layer.removeBlocker(_stone, blocker.layer);
        _blockers.Clear();
        _view = null;
        (_stone, _stoneType, _stoneEffect) = (null, null, null);
        base.dispose();
    }
}
