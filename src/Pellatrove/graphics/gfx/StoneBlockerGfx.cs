using pellatrove.game;
using pellatrove.graphics.pools;
using quorlin;
using quorlin.display;

namespace pellatrove.graphics.gfx;

/// <summary>What covers a stone and is drawn over it. Its level is the hits that it still takes.</summary>
public abstract class StoneBlockerGfx : Sprite, IAnimatable
{
    public const string STONE_BLOCKER_SAND = "blocker_sand";
    public const string STONE_BLOCKER_NET = "blocker_net";
    public const string STONE_BLOCKER_AMBER = "blocker_amber";
    public const string STONE_BLOCKER_INK = "blocker_ink";

    static readonly Dictionary<string, Func<StoneBlockerGfx>> blockersClasses = new()
    {
        [STONE_BLOCKER_SAND] = () => new SandGfx(),
        [STONE_BLOCKER_NET] = () => new NetGfx(),
        [STONE_BLOCKER_AMBER] = () => new AmberGfx(),
        [STONE_BLOCKER_INK] = () => new InkGfx(),
    };

    /// <summary>For the stone's view, which alone reads and writes it.</summary>
    public int blockerLevel;

    protected GameStone _stone;
    protected ArmaturePoolObject? _armature;
    protected int _level;

    /// <summary>The level that is seen.</summary>
    protected int _gfxLevel;

    protected StoneBlockerGfx()
    {
        if (animated)
            Quorlin.current?.juggler.add(this);
    }

    /// <summary>The layer of stones that it belongs on.</summary>
    public abstract string layer { get; }

    /// <summary>Whether it moves by itself.</summary>
    public virtual bool animated => false;

    /// <summary>Makes the covering of each kind.</summary>
    public static Dictionary<string, Func<StoneBlockerGfx>> getClasses() => blockersClasses;

    public abstract StoneBlockerGfx clone();

    public virtual bool isDestroyed() => _level < 1;

    public virtual void dectementLevel() => _level--;

    public virtual int getMaxLevel(int stoneCurrentLevel) => Math.Max(stoneCurrentLevel, _level);

    public virtual void destroy()
    {
        if (animated)
            Quorlin.current?.juggler.remove(this);
        destroyArmature(_armature);
        _armature = null;
    }

    public override void dispose()
    {
        destroy();
        base.dispose();
    }

    public virtual void advanceTime(float time) => _armature?.armature.advanceTime(time);

    /// <summary>Shows the stone's level, but never less than one below the level seen before: each hit is seen.</summary>
    public virtual void update(GameStone stone)
    {
        _stone = stone;
        var newLevel = getMaxLevel(getBlockerLevel());
        if (!noNeedUpdate(newLevel))
            updateView(newLevel);
    }

    public virtual void updateView(int newLevel)
    {
        _level = _gfxLevel = newLevel;
        destroyArmature(_armature);
        _armature = newLevel >= 1 ? createArmature(gfxName()!, animationName()) : null;
    }

    /// <summary>The asset id of the present level.</summary>
    public virtual string? gfxName() => null;

    /// <summary>None for the armature's own choice.</summary>
    public virtual string? animationName() => null;

    /// <summary>What the stone says.</summary>
    public virtual int getBlockerLevel() => 0;

    public virtual void playCreateAnimation(GameStone stone) { }

    public virtual void playActiveAnimation() { }

    public virtual bool noNeedUpdate(int newLevel) => newLevel == _level && newLevel == _gfxLevel;

    /// <param name="playing">Otherwise the animation's first frame is seen.</param>
    public virtual ArmaturePoolObject createArmature(string gfxName, string? animationName, bool playing = false)
    {
        var pooled = ArmaturePool.getFromPool(gfxName);
        var animation = pooled.armature.animation;
        animationName ??= pooled.defaultAnimation;
        if (playing)
            animation.gotoAndPlay(animationName, 0);
        else
            animation.gotoAndStop(animationName, 0);
        var display = (DisplayObject)pooled.armature.display;
        display.touchable = touchable;
        addChild(display);
        return pooled;
    }

    /// <summary>Gives an armature back to the pool.</summary>
    public virtual void destroyArmature(ArmaturePoolObject? armatureObj) => armatureObj?.returnToPool();

    /// <summary>Brings a new covering of the same class into the state of this one.</summary>
    protected StoneBlockerGfx cloneInto(StoneBlockerGfx copy)
    {
        copy._level = _level;
        copy.update(_stone);
        return copy;
    }

    /// <summary>Plays an animation as it says itself. An unknown one changes nothing.</summary>
    protected void start(string? animationName)
    {
        if (animationName != null)
            _armature?.armature.animation.gotoAndPlay(animationName);
    }
}
