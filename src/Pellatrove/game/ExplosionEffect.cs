using System.Runtime.CompilerServices;

namespace pellatrove.game;

/// <summary>The kind of an explosion: it decides what the view plays and which blockers beside it are damaged.</summary>
public class ExplosionEffect
{
    /// <summary>Seconds before a damaged blocker shows its hit.</summary>
    const float BARRIER_DELAY = 0.12f;

    /// <summary>Shows nothing: a goal mark that is taken, a stone that is removed silently.</summary>
    public static readonly ExplosionEffect INVISIBLE = new();

    /// <summary>A plain stone in a match.</summary>
    public static readonly ExplosionEffect NONE = new() { aGroup = true, cGroup = true };

    /// <summary>Plain stones of a match that fly into the new bonus.</summary>
    public static readonly ExplosionEffect COMBINE_TWEEN = new() { aGroup = true, cGroup = true };

    // Blockers beside a match
    public static readonly ExplosionEffect BARRIER = new() { delay = BARRIER_DELAY };
    public static readonly ExplosionEffect MILK = new("milk") { delay = BARRIER_DELAY };

    // Bonus stones
    public static readonly ExplosionEffect VERTICAL = new();
    public static readonly ExplosionEffect HORIZONTAL = new();
    public static readonly ExplosionEffect VERTICAL_SUPER = new();
    public static readonly ExplosionEffect HORIZONTAL_SUPER = new();
    public static readonly ExplosionEffect DIAGONAL = new();
    public static readonly ExplosionEffect BOMB = new();
    public static readonly ExplosionEffect SQUARE = new() { aGroup = true };
    public static readonly ExplosionEffect SUPER = new() { waitForExplosion = true, aGroup = true };
    public static readonly ExplosionEffect SWIPE = new() { aGroup = true, cGroup = true };

    /// <summary>An ice cream swapped with a plain stone or an empty cell, or with a bonus.</summary>
    public static readonly ExplosionEffect ICE_CREAM_ROLL = new();
    public static readonly ExplosionEffect ICE_CREAM_ROLL_BONUS = new();

    // Two bonus stones swapped together
    public static readonly ExplosionEffect BIG_BOMB = new();
    public static readonly ExplosionEffect CROSS = new();
    public static readonly ExplosionEffect CROSS_DIAGONAL = new();
    public static readonly ExplosionEffect BIG_CROSS = new();
    public static readonly ExplosionEffect SUPER_SUPER = new() { waitForExplosion = true };
    public static readonly ExplosionEffect SUPER_LINE = new() { waitForExplosion = true };
    public static readonly ExplosionEffect SUPER_DIAGONAL = new() { waitForExplosion = true };
    public static readonly ExplosionEffect SUPER_SQUARE = new() { waitForExplosion = true };
    public static readonly ExplosionEffect SUPER_BOMB = new() { waitForExplosion = true };
    public static readonly ExplosionEffect ICE_CREAM_SUPER = new();

    // Goal items and mechanics
    public static readonly ExplosionEffect MARK = new();
    public static readonly ExplosionEffect RUNE = new() { waitForExplosion = true };
    public static readonly ExplosionEffect CHEST = new();
    public static readonly ExplosionEffect HORN = new();
    public static readonly ExplosionEffect KEY = new() { aGroup = true, cGroup = true };
    public static readonly ExplosionEffect GLASS = new();
    public static readonly ExplosionEffect INKWELL = new();
    public static readonly ExplosionEffect ENERGY = new() { aGroup = true, cGroup = true };
    public static readonly ExplosionEffect ENERGY_CHILD = new();
    public static readonly ExplosionEffect CLIMB_FLY = new();
    public static readonly ExplosionEffect BOSS_AI_BONUS = new() { waitForExplosion = true };

    // Boosters
    public static readonly ExplosionEffect PAW = new();
    public static readonly ExplosionEffect EXCALIBUR = new();
    public static readonly ExplosionEffect LOLLIPOP = new();
    public static readonly ExplosionEffect LOLLIPOP_SUPER = new();
    public static readonly ExplosionEffect LOLLIPOP_ICE_CREAM = new();
    public static readonly ExplosionEffect SQUARE_START_BOOSTER = new() { waitForExplosion = true };
    public static readonly ExplosionEffect SPAWN_START_BOOSTER = new() { waitForExplosion = true };

    // Known to the view only
    public static readonly ExplosionEffect VERTICAL_X3 = new();
    public static readonly ExplosionEffect HORIZONTAL_X3 = new();
    public static readonly ExplosionEffect SPAWN_STONE = new();

    /// <summary>Explosions that gather on one stone.</summary>
    public static readonly ExplosionEffect[] CENTERED =
        [SUPER_SUPER, SUPER_BOMB, SUPER_LINE, SUPER_SQUARE, SUPER_DIAGONAL, ICE_CREAM_SUPER, SQUARE];

    /// <summary>Explosions in which an ice cream rolls.</summary>
    public static readonly ExplosionEffect[] ROLLED = [ICE_CREAM_ROLL, ICE_CREAM_ROLL_BONUS];

    ExplosionEffect([CallerMemberName] string name = "") => this.name = name;

    public string name { get; }

    /// <summary>Seconds that the view waits before it shows the explosion.</summary>
    public float delay { get; private init; }

    /// <summary>The view goes on only when this explosion's animation has ended.</summary>
    public bool waitForExplosion { get; private init; }

    /// <summary>What it explodes damages the blockers of group A beside it.</summary>
    public bool aGroup { get; private init; }

    /// <summary>The same for group C.</summary>
    public bool cGroup { get; private init; }

    public static bool VHSuper(ExplosionEffect? effect) => effect == VERTICAL_SUPER || effect == HORIZONTAL_SUPER;

    public override string ToString() => toString();

    public virtual string toString() => $"ExplosionEffect{{{name}}}";
}
