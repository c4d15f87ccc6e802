namespace pellatrove.game;

/// <summary>What is about to explode together: a match on the board, or the blast of a bonus, a booster or a mechanic.</summary>
public class Combination
{
    Dictionary<GameStone, GameStone>? _spawnedStones;
    Dictionary<GameStone, ExplosionEffect>? _effectStones;

    public Combination(
        GameStone stone, Direction? direction = null,
        List<GameStone>? horizontal = null, List<GameStone>? vertical = null,
        ExplosionEffect? effect = null, string? soundToPlay = null,
        List<GameStone>? diagonal = null, bool fromBooster = false)
    {
        this.stone = stone;
        this.direction = direction;
        this.horizontal = horizontal;
        this.vertical = vertical;
        this.diagonal = diagonal;
        this.effect = effect ?? ExplosionEffect.NONE;
        this.soundToPlay = soundToPlay;
        this.fromBooster = fromBooster;

        horizontalSize = horizontal?.Count ?? 0;
        verticalSize = vertical?.Count ?? 0;
        diagonalSize = diagonal?.Count ?? 0;
        stones = join(join(horizontal, vertical), diagonal) ?? [];
    }

    // Shape

    /// <summary>The main stone, from which the match was found.</summary>
    public GameStone stone { get; set; }

    /// <summary>All other stones. When they stand in one line only, this is that line's list itself.</summary>
    public virtual List<GameStone> stones { get; set; }

    public virtual List<GameStone>? horizontal { get; }
    public virtual List<GameStone>? vertical { get; }

    /// <summary>The far corner of a square.</summary>
    public virtual List<GameStone>? diagonal { get; }

    /// <summary>The sizes of the lines as they were found, without the main stone.</summary>
    public virtual int horizontalSize { get; }
    public virtual int verticalSize { get; }
    public virtual int diagonalSize { get; }

    /// <summary>The last move of the main stone.</summary>
    public virtual Direction? direction { get; set; }

    public void exclude(GameStone stone) => stones.Remove(stone);

    // Origin

    /// <summary>A booster's combinations create no bonus.</summary>
    public virtual bool fromBooster { get; }

    /// <summary>The match came from the player's own move.</summary>
    public bool userMarch { get; set; }

    public virtual bool swipe { get; set; }

    /// <summary>Two bonus stones, or one with a partner; such a combination creates no bonus.</summary>
    public bool isSuper { get; set; }

    /// <summary>The kind of two-bonus combination, which is also its level counter.</summary>
    public string? subType { get; set; }

    /// <summary>The partner in a swap of two bonus stones.</summary>
    public GameStone? otherStone;

    // Explosion

    public ExplosionEffect effect { get; set; }
    public string? soundToPlay { get; set; }
    public object? data;

    /// <summary>Seconds added before the main stone explodes.</summary>
    public float explosionDelay;

    /// <summary>Seconds from the explosion to the fall.</summary>
    public virtual double delayBeforeFallStones { get; set; } = 0.05f;

    /// <summary>The stone at which a merging combination gathers.</summary>
    public virtual GameStone? mergeStone { get; set; }

    public bool skipMainStoneExplosion { get; set; }

    /// <summary>The main stone explodes even when it is to be skipped or is destroyed already.</summary>
    public bool processMainStoneExplosion;

    /// <summary>The combination damages no blockers.</summary>
    public virtual bool noBarrierExplosions { get; set; }

    /// <summary>The same for each of its explosions.</summary>
    public bool bisableBariersSelect;

    /// <summary>The colour that the combination paints.</summary>
    public virtual CellColor? cellColor { get; set; }

    public virtual void setEffect(ExplosionEffect effect) => this.effect = effect;

    /// <summary>Enters the stone that takes an exploded one's place.</summary>
    public virtual void addSpawnedStones(GameStone stone, GameStone spawn) => (_spawnedStones ??= [])[stone] = spawn;

    public virtual GameStone? getSpawnStone(GameStone stone) => _spawnedStones?.GetValueOrDefault(stone);

    /// <summary>Enters how one stone explodes.</summary>
    public virtual void addEffectStones(GameStone stone, ExplosionEffect effect) => (_effectStones ??= [])[stone] = effect;

    public virtual ExplosionEffect getEffectStone(GameStone stone) =>
        _effectStones?.GetValueOrDefault(stone) ?? ExplosionEffect.NONE;

    // Bonus

    /// <summary>The bonus that the combination would create, by which matches are ordered.</summary>
    public StoneEffect? effectTemp;

    /// <summary>The stone of the combination that was turned into a bonus.</summary>
    public virtual GameStone? bonusStone { get; private set; }

    /// <summary>Turns a stone into a bonus, which survives the explosion.</summary>
    public virtual void setBonus(GameStone? stone, StoneEffect bonus)
    {
        bonusStone = stone;
        if (stone == null)
            return;
        stone.effect = bonus;
        exclude(stone);
    }

    // Move analyser

    /// <summary>The rule by which the combination was rated, and its rank.</summary>
    public int checkerType;
    public virtual int priority { get; set; }

    /// <summary>The same stones, direction, effect and sound; nothing else is carried over.</summary>
    public virtual Combination copy() =>
        new(stone, direction, copy(horizontal), copy(vertical), effect, soundToPlay, copy(diagonal), fromBooster);

    static List<GameStone>? copy(List<GameStone>? line) => line == null ? null : [.. line];

    static List<GameStone>? join(List<GameStone>? first, List<GameStone>? second) =>
        first == null ? second : second == null ? first : [.. first, .. second];
}
