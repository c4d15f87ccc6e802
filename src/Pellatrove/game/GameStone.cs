using System.Diagnostics.CodeAnalysis;
using pellatrove.game.data;
using pellatrove.game.pathFinders;
using pellatrove.game.stones;
using pellatrove.game.stonesComponents;
using pellatrove.graphics;
using quorlin.textures;

namespace pellatrove.game;

/// <summary>A piece on the board: a coloured stone, a bonus, a blocker, or the empty stone that fills a cleared cell.</summary>
/// <remarks>What a stone may do is answered by its <see cref="info"/>, which follows from its effect and its kind.</remarks>
public class GameStone
{
    StoneType _stoneType;
    StoneEffect? _effect;
    StoneInfo _info;

    public GameStone(StoneType stoneType, int posX, int posY, StoneEffect? effect = null)
    {
        _stoneType = stoneType;
        _effect = effect;
        this.posX = posX;
        this.posY = posY;
        updateStoneInfo();
    }

    // Kind and effect

    /// <summary>What decides the stone's answers; kept as long as neither kind nor effect change.</summary>
    public StoneInfo info => _info;

    /// <summary>Read: the kind that the stone counts as, such as <see cref="StoneType.SUPER"/> for a red super stone.
    /// Written: its own kind.</summary>
    public StoneType stoneType
    {
        get => _info.relativeStoneType();
        set
        {
            _stoneType = value;
            updateStoneInfo();
        }
    }

    /// <summary>Never null when read. Setting it may also change the level.</summary>
    [AllowNull]
    public StoneEffect effect
    {
        get => _info.getEffect();
        set => updateStoneEffect(value);
    }

    /// <summary>The stone's own kind, whatever it counts as.</summary>
    public StoneType getStoneType() => _stoneType;

    public StoneInfo getInfo() => _info;

    [MemberNotNull(nameof(_info))]
    public virtual void updateStoneInfo() => _info = StoneInfoConstructor.create(this, _stoneType, _effect);

    public virtual void updateStoneEffect(StoneEffect? value)
    {
        _effect = value;
        updateStoneInfo();
        _info.updateLevel();
    }

    // Answers of the behaviour

    public virtual bool isDestroyed() => _info.isDestroyed();
    public virtual bool canExplode() => _info.canExplode();
    public virtual bool isIndestructible() => _info.isIndestructible();
    public virtual bool isMovable() => _info.isMovable();
    public virtual bool isBarrier() => _info.isBarrier();
    public virtual bool isDelayedExplosion() => _info.isDelayedExplosion();
    public virtual bool availableShuffle(GameStoneShuffleData data) => _info.availableShuffle(data);
    public virtual bool availableMarkExplode() => _info.availableMarkExplode();
    public bool canFall() => _info.isMovable();

    public virtual bool canMatch() =>
        _info.canMatch() && !underMotion && !isAmber && !isSand && inkElementLevel < 2;

    // Levels and coverings

    /// <summary>The hits that the stone itself takes before it is destroyed.</summary>
    public int level { get; private set; } = 1;

    public int netLevel { get; set; }
    public int amberLevel { get; set; }
    public int sandLevel { get; set; }
    public int inkElementLevel { get; set; }

    public bool isNet => netLevel > 0;
    public bool isAmber => amberLevel > 0;
    public bool isSand => sandLevel > 0;
    public bool isInkElement => inkElementLevel > 0;
    public bool isLock => _stoneType == StoneType.LOCK;

    public virtual void setLevel(int level) => this.level = level;
    public virtual int internalLevel() => level;

    /// <summary>The level as the behaviour reports it: an empty stone has none.</summary>
    public virtual int getLevel() => _info.getLevel();

    public virtual int getBlockersLevel() => amberLevel + netLevel + sandLevel + inkElementLevel;
    public virtual int getTotalLevel() => getLevel() + getBlockersLevel();

    // Hits

    /// <summary>Hits that are registered and not yet applied.</summary>
    public int explodedCount { get; private set; }

    /// <summary>The stone was hit in the current chain of explosions.</summary>
    public bool exploded { get; set; }

    /// <summary>The effect that the goals count when the stone is destroyed.</summary>
    public StoneEffect? counterEffect { get; private set; }

    /// <summary>Registers a hit, if the stone takes one now.</summary>
    public virtual void markExplode()
    {
        if (!_info.availableMarkExplode())
            return;
        exploded = true;
        explodedCount++;
    }

    /// <summary>Takes a registered hit off the outermost covering, or else off the stone itself.</summary>
    public virtual void applyExplode()
    {
        if (!_info.availableExplode())
        {
            explodedCount = 0;
            return;
        }

        if (isAmber)
            amberLevel--;
        else if (isInkElement)
            inkElementLevel--;
        else if (isNet)
            netLevel--;
        else if (isSand)
            sandLevel--;
        else if (level > 0)
            level--;
        explodedCount--;
    }

    public virtual void saveCounterEffect()
    {
        if (counterEffect == null && _effect != StoneEffect.NONE)
            counterEffect = _info.counterEffect();
    }

    public virtual void clearCounterEffect() => counterEffect = null;

    // Place and movement

    public int posX { get; private set; }
    public int posY { get; private set; }

    /// <summary>The direction back to the cell that the stone came from; none after a diagonal move.</summary>
    public Direction? lastMove { get; set; }

    /// <summary>The way of the last fall, for its animation.</summary>
    public List<PathItem> movePath { get; set; } = [];

    /// <summary>The player may move the stone.</summary>
    public bool allowedMove { get; set; } = true;

    /// <summary>The cell whose generator made the stone, -1 when none did.</summary>
    public int generatorPosX { get; private set; } = -1;
    public int generatorPosY { get; private set; } = -1;

    public void setPosition(int posX, int posY)
    {
        lastMove = Direction.getDirection(this.posX - posX, this.posY - posY);
        this.posX = posX;
        this.posY = posY;
    }

    public virtual void setGeneratorPositon(int posX, int posY)
    {
        generatorPosX = posX;
        generatorPosY = posY;
    }

    /// <summary>Working flags of whoever moves stones: platforms, conveyors, swap blocks and gravity.</summary>
    public bool moved;
    public bool processed;

    /// <summary>Gravity has just made the stone.</summary>
    public bool isNew { get; set; }

    public bool isDetermined { get; set; }

    /// <summary>The empty stone that took the place of a removed one.</summary>
    public bool afterRemove { get; set; }

    // Marks of the rules

    /// <summary>The stone is an item of a goal.</summary>
    public bool mark { get; set; }

    /// <summary>The order of the stone in a choice by priority.</summary>
    public int priority { get; set; }

    /// <summary>A copy that stands in a combination only: removing it touches neither the table nor the counters.</summary>
    public bool duplicate { get; set; }

    /// <summary>A chest dropped the stone.</summary>
    public bool spawn { get; set; }

    /// <summary>The name of the colour that a stone from a chest paints its cell with when it explodes.</summary>
    public string? spawnCellColor { get; set; }

    public bool destroyFromSquare { get; set; }

    /// <summary>The hits of the current explosion, which reach the cell only after the stone's coverings.</summary>
    public int explodeIteration;

    public bool destructibleSwipe;
    public int usedKeys { get; set; }
    public int hornCounter { get; set; }
    public int inkwellCounter { get; set; }

    // Mirrors

    public bool mirrored { get; set; }
    public bool mirrorComplete;
    public bool mirrorCopy;
    public bool mirrorSpawn;

    public virtual void setMirrored(bool value) => mirrored = value;
    public bool getMirrored() => mirrored;

    // Runes, chests, platforms, flowers

    Direction? _escapedRune;

    public virtual Direction? getEscaped() => _escapedRune;
    public virtual void setEscaped(Direction? direction) => _escapedRune = direction;

    public ChestData? chestData;
    public PlatformTriggerData? platformTrigger;
    public FlowerColorsData? flowerColors;

    /// <summary>The colours that a flower has collected, by their place in the flower, in the order of collecting.</summary>
    public Dictionary<int, GameStone?>? removedColorIndexes;

    // Travelling and climbing stones

    public bool underMotion;
    public bool finishedMotion;
    public bool motionNeighbour;
    public int motionPause;
    public List<MotionSwaps>? motionSwaps;
    public List<GameCell?>? roadCells;
    public int currentMotionIndex;
    public List<PathItem>? conveurMove;

    /// <summary>The moves that a climbing stone takes away when it leaves the board.</summary>
    public int penalti;

    // What views need to know

    public bool destroyBlockers;
    public bool updateView { get; set; }

    /// <summary>The stone explodes without its usual picture and sound.</summary>
    public bool silentExplode { get; set; }

    /// <summary>The picture of a friend that the stone may show.</summary>
    public QuorlinTexture? friend { get; set; }

    public List<List<PrepareEffectData>>? listPrepareEffects;
    public List<FlyToPanelData>? flyEffects;

    /// <summary>An explosion's view waits for the animation of this stone.</summary>
    public bool waitForExplosion =>
        _stoneType.waitForExplosion
        && (level == 0 || _stoneType == StoneType.FLOWER || _stoneType == StoneType.PLATFORM_LEVER);

    public virtual void pushListPrepareEffects(List<PrepareEffectData> effects) => (listPrepareEffects ??= []).Add(effects);

    public virtual void addFlyEffect(FlyToPanelData flyData) => (flyEffects ??= []).Add(flyData);

    /// <summary>Puts the stone back into a saved state after a simulated move. The level stays as given, whatever the effect.</summary>
    public virtual void unitTest(
        StoneType stoneType, StoneEffect? effect, bool mark, int level,
        int netLevel, int amberLevel, int sandLevel, int inkElementLevel,
        bool destructibleSwipe, bool mirrored, Dictionary<int, GameStone?>? pRemoved)
    {
        _stoneType = stoneType;
        _effect = effect;
        this.mark = mark;
        this.level = level;
        this.netLevel = netLevel;
        this.amberLevel = amberLevel;
        this.sandLevel = sandLevel;
        this.inkElementLevel = inkElementLevel;
        this.destructibleSwipe = destructibleSwipe;
        this.mirrored = mirrored;

        explodedCount = 0;
        exploded = false;
        destroyFromSquare = false;
        counterEffect = null;
        silentExplode = false;
        updateView = false;
        usedKeys = 0;
        mirrorComplete = mirrorCopy = mirrorSpawn = false;
        destroyBlockers = false;

        if (pRemoved != null)
            removedColorIndexes = new Dictionary<int, GameStone?>(pRemoved);
        updateStoneInfo();
    }

    public virtual void dispose()
    {
    }
}
