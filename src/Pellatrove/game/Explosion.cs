using pellatrove.graphics;

namespace pellatrove.game;

/// <summary>What one blast does to one stone and its cell, with the explosions that it causes.</summary>
/// <remarks>The exploder fills a tree of them for each combination, and the view plays it.</remarks>
public class Explosion(
    GameStone stone, ExplosionEffect? effect = null, ExplosionEffect? parentEffect = null,
    GameStone? spawnStone = null, object? data = null)
{
    public GameStone stone { get; set; } = stone;
    public int posX => stone.posX;
    public int posY => stone.posY;

    public ExplosionEffect effect { get; set; } = effect ?? ExplosionEffect.NONE;

    // Tree

    public List<Explosion> explosions { get; } = [];

    /// <summary>The kind of the blast that caused this explosion, NONE for a root.</summary>
    public virtual ExplosionEffect parentEffect { get; set; } = parentEffect ?? ExplosionEffect.NONE;

    // Origin

    /// <summary>A super or merging combination: it creates no bonus and damages no blocker.</summary>
    public bool isSuper { get; set; }

    /// <summary>The kind of two-bonus combination, which is also its level counter.</summary>
    public string? subType { get; set; }

    /// <summary>The partner in a swap of two bonus stones.</summary>
    public GameStone? otherStone;

    /// <summary>The stone at which a merging combination gathers.</summary>
    public GameStone? mergeStone { get; set; }

    /// <summary>Caused by the player's own move.</summary>
    public bool userMarch { get; set; }

    /// <summary>This explosion damages no blocker beside it.</summary>
    public bool bisableBariersSelect;

    public virtual object? data { get; set; } = data;

    // Result

    /// <summary>Tells of a goal mark only: the stone and its cell are hit by another explosion.</summary>
    public bool markOnly;

    /// <summary>The stone itself goes off; only then does it count for goals.</summary>
    public bool process { get; set; }

    public bool isBonus { get; set; }
    public virtual GameStone? createdBonus { get; set; }

    /// <summary>The stone that takes the exploded one's place.</summary>
    public virtual GameStone? spawnStone { get; set; } = spawnStone;

    public bool netExploded { get; set; }
    public bool amberExploded { get; set; }
    public bool sandExploded { get; set; }
    public bool inkElementExploded { get; set; }

    /// <summary>What happened to the layers of the cell, each with a level.</summary>
    public virtual Dictionary<ConcreteEffect, int>? subEffects { get; private set; }

    /// <summary>The coverings that were hit, with their levels before the hit.</summary>
    public virtual List<PrepareEffectData>? prepareEffects { get; private set; }

    // View

    /// <summary>There is something to show: a layer was hit, or the stone had levels left.</summary>
    public bool showView { get; set; }

    /// <summary>The asset id of what was seen of the stone until now, if it was there.</summary>
    public string? look { get; set; }

    /// <summary>Seconds that the view waits before the explosion, and before its preparation.</summary>
    public float delay { get; set; }
    public float prepeareDelay { get; set; }

    public virtual string? soundToPlay { get; set; }
    public virtual Direction? blocked { get; set; }

    /// <summary>The points to show at the stone.</summary>
    public List<Score> scores => field ??= [];

    /// <summary>Goal items that fly to the panel.</summary>
    public List<FlyToPanelData> flyEffects => field ??= [];

    /// <summary>Adds an explosion that this one causes.</summary>
    public virtual Explosion addExplosion(
        GameStone stone, ExplosionEffect? effect = null, ExplosionEffect? parentEffect = null,
        GameStone? spawnStone = null, object? data = null, string? subType = null)
    {
        var child = new Explosion(stone, effect, parentEffect, spawnStone, data)
        {
            process = stone.canExplode(),
            subType = subType,
        };
        explosions.Add(child);
        return child;
    }

    public virtual void addFlyEffect(FlyToPanelData flyData) => flyEffects.Add(flyData);

    /// <summary>Enters what happened to a layer of the cell.</summary>
    public virtual void addSubEffect(ConcreteEffect effect, int level) => (subEffects ??= [])[effect] = level;

    public virtual bool existSubEffect(ConcreteEffect effect) => subEffects?.ContainsKey(effect) == true;

    public virtual void addPrepareEffect(PrepareEffect effect, int level) =>
        (prepareEffects ??= []).Add(new PrepareEffectData(effect, level));

    public virtual void addDelaySec(float seconds) => delay += seconds;

    public virtual void addPrepeareDelay(float seconds) => prepeareDelay += seconds;

    /// <summary>The distance to the place of another explosion, in cells.</summary>
    public virtual double getDistance(Explosion other) => double.Hypot(posX - other.posX, posY - other.posY);

    /// <summary>Chooses the sound of a blocker that breaks; other stones keep theirs.</summary>
    public virtual void generateSoundFromStoneState() =>
        soundToPlay = stone.stoneType.breaks?.Invoke(stone.getLevel()) ?? soundToPlay;
}
