using corvant;
using corvant.data;
using injection;
using pellatrove.game;
using pellatrove.graphics.layers;
using pellatrove.graphics.tweens;
using pellatrove.loader;
using quorlin.display;
using vantex.events;
using vantex.geom;
using Delayed = pellatrove.game.Delayed;

namespace pellatrove.graphics;

/// <summary>
/// The picture of the whole board: stacks its layers and passes on to them what the level asks to be shown. What a level does
/// without a picture, too, is in <see cref="FieldFlow"/>.
/// </summary>
public partial class FieldWrapper : Sprite, IFieldView
{
    /// <summary>Seconds between the last explosion and the fall.</summary>
    public const float DELAY_BEFORE_FALL_STONES = 0.05f;

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected GameField _field;
    [Injected] protected FieldFlow _flow;
    [Injected] protected DataSources _dataSources;
    [Injected] protected BackgroundLayer _backLayer;
    [Injected] protected MaskLayer _mask;
    [Injected] protected ClipMaskLayer _clipMask;
    [Injected] protected FieldBorder _fieldBorder;
    [Injected] protected CellsBackLayer _cellsBack;
    [Injected] protected CellsLayer _cells;
    [Injected] protected IceLayer _iceLayer;
    [Injected] protected InkLayer _inkLayer;
    [Injected] protected PuddleLayer _puddleLayer;
    [Injected] protected DropArrowLayer _dropArrowLayer;
    [Injected] protected PostersLayer _postersLayer;
    [Injected] protected SpecialDropLayer _specialDropLayer;
    [Injected] protected RuneEscapeLayer _runeEscapeLayer;
    [Injected] protected ColumnLayer _columnLayer;
    [Injected] protected TeleportsLayer _teleports;
    [Injected] protected ClimbOutLayer _climbOutLayer;
    [Injected] protected MotionRoadLayer _motionRoadLayer;
    [Injected] protected MotionLayer _motionLayer;
    [Injected] protected ConveyorLayer _conveyorLayer;
    [Injected] protected ConveyorWaveLayer _conveyorWaveLayer;
    [Injected] protected SwapblockLayer _swapblockLayer;
    [Injected] protected EffectsLayer _effects;
    [Injected] protected PlatformsLayer _platformsLayer;
    [Injected] protected UpPanelLayer _upPanelLayer;
    [Injected] protected HintsLayer _hints;
    [Injected] protected FriendHelpLayer _friendHelp;
    [Injected] protected ScoreLayer _scores;
    [Injected] protected BonusLollipopLayer _lollipopLayer;
    [Injected] protected FieldGlow _fieldGlow;
    [Injected] protected PlatformGlowLayer _platformGlowLayer;

    /// <summary>Where stones gather in a shuffle.</summary>
    protected Rectangle _shuffleRect = new(0, 0, 0, 0);

    public FieldWrapper() => name = nameof(FieldWrapper);

    public GameField field => _field;
    public CellsLayer cells => _cells;
    public HintsLayer hints => _hints;
    public IEventDispatcher fieldEd => _ed;
    public Area activeArea => _field.activeArea;
    public bool glowShowed { get; protected set; }

    /// <summary>The name of what the board is doing.</summary>
    public string? currentState => _flow.currentState;

    /// <summary>Builds all views. The level is laid out and filled by then.</summary>
    public virtual void initialize()
    {
        _cells.create();
        initLayers();
        optimizeLayers();
        _stonesVisibilityController.addLayersFromList(_layerToMove);
        _stonesVisibilityController.addAlphaClipLayer(_specialDropLayer);
        _stonesVisibilityController.addAlphaClipLayer(_stones);
        updateField();
        createTeleportViews();
        _scores.fieldRect = _shuffleRect = _cells.getFieldRect();
        createBorder();
        centerField();
        toogleVisibilityOfHelpersLayers(true, skipFlowerCreate: true);
        touchable = touchGroup = true;
    }

    public virtual void createTeleportViews() => _teleports.populate();

    public virtual void createBorder() => _fieldBorder.init();

    /// <summary>Loads the level's background, which the masks need.</summary>
    public virtual void initBack() => _backLayer.initBackground(
        FormattableString.Invariant($"{CoreLoader.PATH_BACK_LEVEL}{_dataSources.backgroundId}"));

    public virtual void start() => _flare.startTimer();

    public virtual void stop() => _flare.stopTimer();

    /// <summary>Ends everything that the picture has begun.</summary>
    [BeforeTeardown]
    public override void dispose()
    {
        if (mDisposed) return;

        _flight?.kill();
        PooledThrow.endAll();
        _mask.dispose();
        _stones.dispose();
        _fieldBorder.dispose();
        _field.dispose();
        base.dispose();
    }

    // What the level asks for

    public virtual void updateCell(GameCell cell)
    {
        foreach (var layer in cellLayers) layer.updateCellGraphics(cell);
    }

    public virtual void updateCellsViews()
    {
        for (var x = 0; x < _field.width; x++)
            for (var y = 0; y < _field.height; y++) updateCell(_field.getCell(x, y)!);
    }

    /// <summary>Shows all stones and cells for the first time.</summary>
    public virtual void updateField()
    {
        addStones();
        updateCellsViews();
        _cellsBack.drawBack();
    }

    /// <summary>Redraws everything after cells have moved.</summary>
    public virtual void udateFieldView()
    {
        _postersLayer.synkPosterTable();
        updateCellsViews();
        _cellsBack.drawBack();
        updateBackground();
        _stones.synkBlockers();
        updateMask();
    }

    public virtual void updateMask()
    {
        _mask.updateTexture(_backLayer);
        _fieldBorder.populate();
    }

    public virtual void showGlow()
    {
        glowShowed = true;
        TweenLite.killTweensOf(_fieldGlow);
        _fieldGlow.alpha = 1;
        _fieldGlow.populate();
    }

    public virtual void hideGlow()
    {
        glowShowed = false;
        TweenLite.killTweensOf(_fieldGlow);
        _fieldGlow.hideGlow();
    }

    public virtual void fadeGlowIn(float seconds, Action callback) => _effects.afterFlights(() =>
    {
        fadeGlowIn(seconds, 1);
        Delayed.call0(seconds, callback);
    });

    /// <param name="strength">1 for as bright as in a won level.</param>
    public virtual void fadeGlowIn(float seconds, float strength)
    {
        showGlow();
        _fieldGlow.alpha = 0;
        TweenLite.to(_fieldGlow, seconds, alphaTo(strength));
    }

    public virtual void fadeGlowOut(float seconds) => TweenLite.to(_fieldGlow, seconds, alphaTo(0).onComplete(hideGlow));

    static TweenLiteVars alphaTo(float alpha) => new TweenLiteVars().prop("alpha", alpha);
}
