using System.Globalization;
using dorrel.console;
using pellatrove.game;
using pellatrove.graphics.pools;
using quorlin.display;

namespace pellatrove.graphics.specialDrop;

/// <summary>Shows at an entrance which stones come in there. It gives back all animations that it has borrowed.</summary>
public class SpecialDropArrowView : Sprite
{
    public const string POOL_ID_STONES = "dropStones";

    /// <summary>The number of a stone follows.</summary>
    public const string NAME_STONE_SLOT = "conteiner";

    public const int MAXIMUM_SPINING_STONES = 5;

    protected readonly GameCell _cell;
    protected readonly List<GameStone> _gameStones;
    protected readonly List<Direction> _polyDirections;
    protected readonly List<ArmaturePoolObject> _borrowedFromPool = [];

    protected ArmaturePoolObject? _body;
    readonly List<string> _filledSlots = [];

    /// <param name="polyDirections">Where the entrances lie that share the view; none for a single one.</param>
    public SpecialDropArrowView(GameCell cell, List<GameStone> gameStones, List<Direction>? polyDirections = null)
    {
        (_cell, _gameStones, _polyDirections) = (cell, gameStones, polyDirections ?? []);
        touchable = false;
    }

    public virtual bool isPolydropArrow => _polyDirections.Count > 0;

    /// <summary>How many stones it shows.</summary>
    protected int shown => Math.Min(MAXIMUM_SPINING_STONES, _gameStones.Count);

    /// <summary>The body has one for each number of stones.</summary>
    public virtual string bodyAnimationName => shown.ToString(CultureInfo.InvariantCulture);

    public virtual void initialize()
    {
    }

    /// <summary>A stone is coming in.</summary>
    /// <param name="neighbourCell">Where.</param>
    public virtual void actionAnimate(GameCell neighbourCell)
    {
    }

    /// <summary>A double that moves in step with this one.</summary>
    public virtual SpecialDropArrowView clone()
    {
        var copy = create();
        copy.initialize();
        copy.rotation = rotation;
        if (_body?.armature.animation.lastAnimationState is { } own)
            copy._body!.armature.animation.lastAnimationState.setCurrentTime(own.currentTime);
        return copy;
    }

    protected virtual SpecialDropArrowView create() => new(_cell, _gameStones, _polyDirections);

    public override void dispose()
    {
        foreach (var slot in _filledSlots) Utils.replaceFastSlotDisplayObject(_body!.armature, slot, null);
        _filledSlots.Clear();
        foreach (var borrowed in _borrowedFromPool) borrowed.dispose();
        _borrowedFromPool.Clear();
        _body = null;
        base.dispose();
    }

    // Pictures

    /// <summary>Shows the body, and puts the stones into it.</summary>
    protected void showBody(string id, float top, float stonesScale)
    {
        _body = geteAnimationFromPool(id, bodyAnimationName);
        _body.y = top;
        addChild(_body);
        for (var i = 1; i <= shown; i++) fill(NAME_STONE_SLOT + i.ToString(CultureInfo.InvariantCulture), createStoneItem(_gameStones[i - 1]), stonesScale);
    }

    /// <summary>Hangs something on the body.</summary>
    protected void fill(string slot, DisplayObject item, float scale)
    {
        Utils.replaceFastSlotDisplayObject(_body!.armature, slot, createAnimationSpriteWrapper(item, scale));
        _filledSlots.Add(slot);
    }

    /// <summary>A bone changes what hangs on it, so the scale lies deeper.</summary>
    static Sprite createAnimationSpriteWrapper(DisplayObject display, float scale)
    {
        var wrapper = new Sprite();
        display.scaleX = display.scaleY = scale;
        wrapper.addChild(display);
        return wrapper;
    }

    protected ArmaturePoolObject createStoneItem(GameStone stone) => geteAnimationFromPool(POOL_ID_STONES, getAnimationName(stone));

    protected ArmaturePoolObject geteAnimationFromPool(string id, string? animation = null)
    {
        var borrowed = ArmaturePool.getFromPool(id);
        _borrowedFromPool.Add(borrowed);
        var known = animation == null || borrowed.armature.animation.hasAnimation(animation);
        if (!known) Cc.error($"[SpecialDropArrowView] {id} can't show {animation}");
        borrowed.play(known && animation != null ? animation : borrowed.defaultAnimation, loop: true);
        return borrowed;
    }

    /// <summary>What shows a stone that comes in.</summary>
    public static string getAnimationName(GameStone stone) => nameOf(stone) + "Drop";

    static string nameOf(GameStone stone)
    {
        var (kind, effect) = (stone.stoneType, stone.effect);
        if (kind == StoneType.RANDOM)
        {
            if (effect == StoneEffect.BOMB) return "universalBomb";
            if (effect != StoneEffect.VIRTUAL_LINE)
                Cc.error($"[SpecialDropArrowView] cannot generate a behaviour name for stone {kind.name}:{effect.name}");
            return "universalLine";
        }
        if (stone.mark) return StoneAssets.MARK_IN_CHEST;
        if (kind.rune || kind == StoneType.SWIRL || kind.regular && effect == StoneEffect.NONE) return kind.name;
        if (effect == StoneEffect.SUPER) return StoneAssets.IDLE_GRAPHIC;
        if (kind == StoneType.CRAFT) return string.Create(CultureInfo.InvariantCulture, $"craftLvl{stone.level}");
        if (kind == StoneType.GLASS) return kind.name;
        return kind == StoneType.ICE_CREAM ? "iceCreamBall" : $"{kind.name}_{effect.name}";
    }
}

/// <summary>Makes the views of entrances with stones of their own.</summary>
public class SpecialDropArrowFactory
{
    /// <summary>Whether entrances around a cell share one view.</summary>
    public virtual bool isSupportingPolyArrows => false;

    /// <summary>What it makes, from the same as <see cref="SpecialDropArrowView"/>.</summary>
    public virtual Type specialDropArrowClass => typeof(SpecialDropArrowView);

    public virtual SpecialDropArrowView internalCreateSpecialDropArrowView(
        GameCell cell, List<GameStone> gameStones, List<Direction>? polyDirections) =>
        (SpecialDropArrowView)Activator.CreateInstance(specialDropArrowClass, cell, gameStones, polyDirections)!;

    public SpecialDropArrowView createSpecialDropArrowView(GameCell cell, List<GameStone> gameStones, List<Direction>? polyDirections = null)
    {
        var view = internalCreateSpecialDropArrowView(cell, gameStones, polyDirections);
        view.initialize();
        return view;
    }
}
