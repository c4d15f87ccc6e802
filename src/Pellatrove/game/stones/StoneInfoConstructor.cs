/*
 * Decides which StoneInfo subclass answers for a stone. create keeps the stone's present object
 * while kind and effect still match; otherwise construct picks a factory, by effect first and then
 * by kind, and create fills the new object. Storing the result and calling updateLevel are left to
 * the caller.
 */
using pellatrove.misc;

namespace pellatrove.game.stones;

/// <summary>Chooses and makes the behaviour of a stone.</summary>
public static class StoneInfoConstructor
{
    /// <summary>
    /// Holds factories, not instances, because each info keeps the state of one stone. An effect
    /// listed here overrides the kind: with MILK_2, a stone of any kind gets a MilkStoneInfo.
    /// </summary>
    public static readonly Dictionary<StoneEffect, Func<StoneInfo>> EFFECTS_MAP = new()
    {
        [StoneEffect.SUPER] = () => new SuperStoneInfo(),
        [StoneEffect.SWIPE] = () => new SwipeStoneInfo(),
        [StoneEffect.BOMB] = () => new RegularStoneInfo(),
        [StoneEffect.VERTICAL] = () => new RegularStoneInfo(),
        [StoneEffect.HORIZONTAL] = () => new RegularStoneInfo(),
        [StoneEffect.DIAGONAL] = () => new RegularStoneInfo(),
        [StoneEffect.SQUARE] = () => new RegularStoneInfo(),
        [StoneEffect.KEY] = () => new RegularStoneInfo(),
        [StoneEffect.ENERGY] = () => new RegularStoneInfo(),
        [StoneEffect.CLIMB] = () => new RegularStoneInfo(),
        [StoneEffect.ICE_CREAM] = () => new IceCreamStoneInfo(),
        [StoneEffect.MILK_2] = () => new MilkStoneInfo(),
        [StoneEffect.MILK_3] = () => new MilkStoneInfo(),
        [StoneEffect.FLOWER_1] = () => new FlowerStoneInfo(),
        [StoneEffect.FLOWER_2] = () => new FlowerStoneInfo(),
        [StoneEffect.FLOWER_3] = () => new FlowerStoneInfo(),
    };

    /// <summary>
    /// Kinds without a behaviour are left out; a kind occurring twice in kinds would make
    /// ToDictionary throw while the class initialises.
    /// </summary>
    public static readonly Dictionary<StoneType, Func<StoneInfo>> TYPES_MAP =
        StoneType.kinds.Where(static kind => kind.behaviour != null).ToDictionary(static kind => kind, static kind => kind.behaviour!);

    /// <summary>The behaviour for a stone of this kind and effect: the one it has, when that fits, or else a new one.</summary>
    public static StoneInfo create(GameStone stone, StoneType stoneType, StoneEffect? effect)
    {
        // Compares the effect as given, so a change from null to NONE makes a new object.
        if (stone.info is { } current && current.getStoneType() == stoneType && current.realEffect() == effect)
            return current;

        var info = construct(stoneType, effect);
        info.setStone(stone);
        info.setStoneType(stoneType);
        info.setEffect(effect);
        return info;
    }

    static StoneInfo construct(StoneType stoneType, StoneEffect? effect)
    {
        // NONE has no entry, so like null it falls through to the kind.
        if (effect != null && EFFECTS_MAP.TryGetValue(effect, out var make)) return make();
        if (stoneType.behaviour != null) return stoneType.behaviour();

        Forgotten.say($"Stones of the kind {stoneType} can be dragged and do nothing else: give it a behaviour in StoneType");
        return new StoneInfo();
    }
}
