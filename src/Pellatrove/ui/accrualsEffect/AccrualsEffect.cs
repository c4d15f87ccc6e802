using System.Text.RegularExpressions;
using corvant;
using pellatrove.game;
using pellatrove.graphics.pools;
using quorlin.display;

namespace pellatrove.ui.accrualsEffect;

/// <summary>The animations of what flies from the board to a panel. Several of them share an armature.</summary>
public static partial class AccrualsEffect
{
    public const string BOSS_EFFECT = "boss_effect";
    public const string STAR_EFFECT = "star";
    public const string COMBO_BALLS_EFFECT = "combo_balls";
    public const string POSTER_EFFECT = "poster";
    public const string POSTER_ARM_EFFECT = "poster_arm";
    public const string MARK_EFFECT = "mark";
    public const string NET_EFFECT = "netLvl";
    public const string AMBER_EFFECT = "iceCubeLvl";
    public const string FISH_EFFECT = "FishEffect";
    public const string SAND_EFFECT = "sandLvl";
    public const string INK_ELEMENT_EFFECT = "inkElementLvl";
    public const string ROCKET_ILDE_EFFECT = "rocket_idle";
    public const string ROCKET_FLY_EFFECT = "rocket_fly";
    public const string CLIMB_FLY_EFFECT = "_effect_climb_fly";
    public const string CLIMB_DESTROY_MOVES_EFFECT = "_effect_climb_destroy_moves";
    public const string EVIL_EFFECT = "evil_effect";
    public const string BOOSTER_OPEN_EFFECT = "booster_open";
    public const string MOTION_EFFECT = "effect_motion_1";
    public const string MOTION_EFFECT_TOP = "motion_effect_top";
    public const string WATER_LVL_2 = "waterIdleLvl2";
    public const string SWIRL_LVL_2 = "swirl2";

    /// <summary>Goes behind the name of a rune.</summary>
    public const string RUNE_ = "_accruals";

    public const string COLOR_LIGHT = "colorCell1Accruals";
    public const string COLOR_DARKNESS = "colorCell2Accruals";

    /// <summary>By the level of the ice; there is none of level 0.</summary>
    public static readonly string?[] ICE_EFFECT_SPAWN = [null, "ice_1", "ice_2", "ice_3"];

    /// <inheritdoc cref="ICE_EFFECT_SPAWN"/>
    public static readonly string?[] ICE_EFFECT_COUNT = [null, "ice_1", "ice_2", "ice_3"];

    /// <summary>By the names of coloured cells.</summary>
    public static readonly Dictionary<string, string> COLOR_TO_ACCRUALS =
        new() { ["colorCell1"] = COLOR_LIGHT, ["colorCell2"] = COLOR_DARKNESS };

    /// <summary>All levels of a thing share an armature, which has the name without the number.</summary>
    [GeneratedRegex(@"(.+Lvl)\d+$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    public static partial Regex WITH_LEVEL { get; }

    /// <summary>Makes the first one as quick as the others.</summary>
    public static void init() => getArmatureName("test");

    public static string getArmatureName(string effectName) => effectName == WATER_LVL_2 ? StoneType.WATER.name
        : WITH_LEVEL.Match(effectName) is { Success: true } match ? match.Groups[1].Value
        : effectName;

    /// <summary>Already plays. Who asks for it gives it a place.</summary>
    public static DisplayObject getEffect(string effectName)
    {
        var effect = ArmaturePool.getFromPool(getArmatureName(effectName));
        effect.play(effect.key == effectName ? effect.defaultAnimation : effectName, loop: false);
        return effect;
    }

    /// <summary>It has arrived.</summary>
    public static void putEffect(DisplayObject displayObject)
    {
        displayObject.removeFromParent();
        TweenLite.killTweensOf(displayObject);
        displayObject.dispose();
    }
}
