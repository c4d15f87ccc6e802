using injection;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.commands;
using pellatrove.game.controllers;
using pellatrove.graphics.layers;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using quorlin;
using quorlin.display;
using quorlin.events;

namespace pellatrove.graphics;

/// <summary>Brings the start boosters in from the edge of the screen, and throws one after the other onto the board.</summary>
public class StartBoostersView : IStartBoostersView
{
    /// <summary>Seconds between two boosters.</summary>
    public const float PAUSE = 1.5f;

    public const string START = "start";
    public const string END = "end";

    // By the number of boosters, from 1
    public static readonly string[] SHOW = ["show1", "show2", "show3"];
    public static readonly string[] CYCLE_IN = ["cycleIn1", "cycleIn2", "cycleIn3"];
    public static readonly string[] CYCLE_OUT = ["cycleOut1", "cycleOut2", "cycleOut3"];

    [Injected] protected CharacterController _character;
    [Injected] protected FieldWrapper _board;

    protected BaseLayer? _container;

    /// <summary>Those that haven't left for the board.</summary>
    protected readonly List<EffectAnimation> _effects = [];
    protected List<Combination> _combinations = [];
    protected RigwellAnimationClip? _clip;
    protected StoneType? _assetType;
    Action? _explode;

    public virtual void drop(List<Combination> combinations, Action explode)
    {
        (_combinations, _explode) = (combinations, explode);
        Delayed.call0(_character.characterOut(), startAnimation);
    }

    // The boosters come

    public virtual void startAnimation()
    {
        _container = new BaseLayer(LayersSortOrder.LAYER_ACCRUAL_EFFECTS) { touchable = false };
        Quorlin.current!.stage.addChild(_container);
        Quorlin.current.stage.addEventListener(Event.RESIZE, resizeHandler);
        _clip = new RigwellAnimationClip();
        if (AssetManager.common?.getFactory() is { } factory) _clip.initialize(factory, StoneAssets.BOOSTERS_START);
        _container.addChild(_clip);
        resizeHandler(null);

        play(START);
        for (var i = 0; i < _combinations.Count; i++) addEffect(i);
        Delayed.call0(_clip.totalTime, showAnimation);
        Repository.getInstance().soundManager.playSound(Sounds.START_BOOSTERS);
    }

    void addEffect(int index)
    {
        _combinations[index].explosionDelay = index * PAUSE;
        var effect = EffectsPool.getFromPool(getAssetId(_combinations[index]), loop: true);
        _effects.Add(effect);
        _clip!.getBoneSlot(boneName(index))?.addChild(effect);
    }

    /// <summary>The picture that stands for a booster.</summary>
    public virtual string getAssetId(Combination combination)
    {
        if (combination.effect == ExplosionEffect.SQUARE_START_BOOSTER)
        {
            _assetType = StoneType.getRandomRegular(Random.Shared.NextDouble());
            return _assetType.name + "_effect_square";
        }
        return combination.stones.Count > 0 && combination.getSpawnStone(combination.stones[0]) is { } bonus
            ? bonus.stoneType.name
            : StoneType.RED.name;
    }

    public virtual void showAnimation()
    {
        play(SHOW);
        Delayed.call0(_clip!.totalTime, cycleAnimationStart);
    }

    // They go

    public virtual void cycleAnimationStart()
    {
        cycleInAnimation(0);
        var first = _clip!.totalTime;
        _combinations[0].explosionDelay = first;
        for (var i = 0; i < _combinations.Count; i++)
        {
            _combinations[i].data = createBoneData(boneName(i));
            if (i > 0) Delayed.call1(i * PAUSE - first, cycleInAnimation, i);
            Delayed.call1(_combinations[i].explosionDelay, cycleOutAnimation, i);
        }
        _explode?.Invoke();
        _character.characterIn();
        Delayed.call0(_combinations.Count * PAUSE, endAnimation);
    }

    public virtual void cycleInAnimation(int index) => play(CYCLE_IN);

    /// <summary>A booster leaves for the board.</summary>
    public virtual void cycleOutAnimation(int index)
    {
        play(CYCLE_OUT);
        _effects[0].clean();
        _effects.RemoveAt(0);
    }

    public virtual void endAnimation()
    {
        play(END);
        Delayed.call0(_clip!.totalTime, clearAnimation);
    }

    [BeforeTeardown]
    public virtual void clearAnimation()
    {
        foreach (var effect in _effects) effect.clean();
        _effects.Clear();
        _container?.removeFromParent(dispose: true);
        (_container, _clip) = (null, null);
        Quorlin.current?.stage.removeEventListener(Event.RESIZE, resizeHandler);
    }

    /// <summary>The place from which a booster flies.</summary>
    public virtual StartBoosterBoneData createBoneData(string boneName) => new(
        _clip!.localToGlobal(Utils.getFastSlotPosition(_clip.armature, boneName)), Utils.getFastSlotScale(_clip.armature, boneName), _assetType);

    /// <summary>The clip stands in the lower left corner, as large as the board.</summary>
    public virtual void resizeHandler(Event? @event)
    {
        _container!.scaleX = _container.scaleY = _board.scaleX;
        _clip!.y = Repository.getInstance().stageHeight / _container.scaleX;
    }

    void play(string[] animations) => play(animations[_combinations.Count - 1]);

    void play(string animation) => _clip!.gotoAndPlay(animation);

    static string boneName(int index) => (index + 1).ToString();
}
