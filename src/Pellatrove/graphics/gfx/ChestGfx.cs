using pellatrove.game;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.pools;
using pellatrove.ui.accrualsEffect;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.gfx;

/// <summary>A chest, which shows how many hits it wants, and what it holds when it opens.</summary>
public class ChestGfx : ArmatureMultilevelGfx
{
    public const string GRAPHICS_GLOW = "chestLvl1Glow";
    public const string GRAPHICS_NAME = "chestLvl";
    public const string ANIMATION_NAME = "chestDestroyLvl";

    const string ASSET = "chest";
    const string CLOSE = "chestCloseLvl";
    const string LEAVE = "chestLeave";

    /// <summary>The bones on which the prizes lie, by their number. More than three don't fit in.</summary>
    public static readonly string[][] NAMES = [["9"], ["10", "11"], ["9", "10", "11"]];

    /// <summary>Where these bones are, from the middle of the chest.</summary>
    static readonly Dictionary<string, int> PLACES = new() { ["9"] = 0, ["10"] = -10, ["11"] = 10 };

    const int HEIGHT = -9;

    protected readonly List<ArmaturePoolObject> _animations = [];
    protected ChestData? _chestData;
    protected string? _defaultLayer;

    /// <summary>The throws that the chest had behind it when it last showed its prizes.</summary>
    protected int _cycle;

    /// <summary>Hits that the level doesn't show yet.</summary>
    protected int _explosions;

    /// <summary>It will throw as soon as the board rests.</summary>
    bool _isOpen;

    public override string defaultLayer =>
        _level == _chestData?.levelCount ? base.defaultLayer : _defaultLayer ?? base.defaultLayer;

    public override bool isConstantLayer => false;
    public override bool needSetCurrentLevel => false;
    public override string graphicsName => GRAPHICS_NAME + _level;
    public override string explodeName => hasThrownAll ? LEAVE : ANIMATION_NAME + Math.Max(_level, 1);

    bool hasThrown => _cycle < _chestData?.cycle;

    bool hasThrownAll => _chestData is { cycleCount: > 0 } chest && chest.cycle == chest.cycleCount;

    public override void setDefaulLayer(string value) => _defaultLayer = value;

    public virtual void setChestData(ChestData? chestData) => _chestData = chestData;

    public override void beginCreate()
    {
        setGfx(ASSET, false, null);
        base.beginCreate();
        updateChestRewards(0, immediately: true);
    }

    // Hits

    public override void explode()
    {
        // What it throws now is what it has shown, not what it has chosen since.
        if (!hasThrown) updateChestRewards(_level, immediately: false);
        _explosions++;
        base.explode();
    }

    public override void destroyCallback()
    {
        _level -= _explosions;
        _explosions = 0;
        if (hasThrownAll) return;
        if (hasThrown) close();
        else if (_isOpen) gotoAndPlay(GRAPHICS_GLOW);
        else base.destroyCallback();
    }

    void close()
    {
        _isOpen = false;
        _level = _chestData!.levelCount;
        gotoAndPlay(CLOSE + _level);
        updateChestRewards(_level, immediately: true);
    }

    /// <summary>The last hit only makes it glow: it opens when it throws.</summary>
    public override void updateGlow(int level)
    {
        var wasOpen = _isOpen;
        _isOpen = level == 0 && _level > 0;
        if (_isOpen && !wasOpen && _explosions == 0) gotoAndPlay(GRAPHICS_GLOW);
    }

    // Prizes

    /// <summary>The bone of a prize; none for one that finds no room.</summary>
    public static string? getName(int index, int total) => NAMES[Math.Clamp(total, 1, 3) - 1] is var names && index < names.Length ? names[index] : null;

    /// <summary>Where a prize lies, from the middle of the chest.</summary>
    public static Point getPosition(int index, int total) => new(getName(index, total) is { } name ? PLACES[name] : 0, HEIGHT);

    /// <summary>A full chest has chosen anew what it holds.</summary>
    public virtual void updateChestRewards(int level, bool immediately)
    {
        if (_chestData?.drop == null || level != _chestData.levelCount && !immediately) return;
        removeFromSlot();
        createChestRewards();
        addToSlot();
    }

    public virtual void createChestRewards()
    {
        _cycle = _chestData!.cycle;
        foreach (var stone in _chestData.drop!.Values)
            if (_animations.Count < NAMES.Length && getGfxName(stone) is { } picture)
                _animations.Add(createArmature(picture, getAnimationName(stone), playing: false));
    }

    public virtual void addToSlot()
    {
        for (var i = 0; i < _animations.Count; i++)
            Utils.replaceFastSlotDisplayObject(
                armature, getName(i, _animations.Count)!, (DisplayObject)_animations[i].armature.display);
    }

    public virtual void removeFromSlot()
    {
        for (var i = 0; i < _animations.Count; i++)
        {
            Utils.replaceFastSlotDisplayObject(armature, getName(i, _animations.Count)!, null);
            destroyArmature(_animations[i]);
        }
        _animations.Clear();
    }

    /// <summary>The asset id of a prize; none when there is no picture of it.</summary>
    public static string? getGfxName(GameStone stone)
    {
        var kind = stone.stoneType;
        if (stone.mark) return StoneAssets.MARK_IN_CHEST;
        if (kind == StoneType.SUPER || kind == StoneType.SWIPE) return kind.name;
        if (kind == StoneType.ICE_CREAM) return StoneAssets.ICE_CREAM_CHEST;
        if (stone.spawnCellColor is { } colour) return AccrualsEffect.COLOR_TO_ACCRUALS.GetValueOrDefault(colour);
        return kind == StoneType.FLOWER ? StoneAssets.FLOWER_EFFECT_CHEST : assetOf(stone);
    }

    /// <summary>Which of its movements the picture of a prize shows. Those without it show their first one.</summary>
    public static string getAnimationName(GameStone stone)
    {
        var kind = stone.stoneType;
        if (!stone.mark && kind == StoneType.SUPER) return StoneAssets.IDLE_GRAPHIC;
        var hasLevels = kind == StoneType.GLASS || kind == StoneType.CRAFT || kind.barrier && kind != StoneType.FLOWER;
        return !stone.mark && hasLevels ? $"{kind.name}Lvl{stone.level}" : getGfxName(stone) ?? "";
    }

    static string? assetOf(GameStone stone) => StoneAssets.getInstance()?.getName(stone.stoneType, stone.effect, stone.level);

    // The picture

    public override void advanceTime(float time)
    {
        base.advanceTime(time);
        foreach (var prize in _animations) prize.armature.advanceTime(time);
    }

    public override void destroy()
    {
        removeFromSlot();
        base.destroy();
    }

    public override IStoneGfx? clone()
    {
        var copy = new ChestGfx();
        copy.setChestData(_chestData);
        return cloneInto(copy);
    }
}
