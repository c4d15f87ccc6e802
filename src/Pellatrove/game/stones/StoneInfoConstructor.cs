using System;
using System.Collections.Generic;

namespace pellatrove.game.stones;

/// <summary>Chooses and makes the behaviour of a stone.</summary>
public static class StoneInfoConstructor
{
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

    public static readonly Dictionary<StoneType, Func<StoneInfo>> TYPES_MAP = new()
    {
        [StoneType.RANDOM] = () => new RandomStoneInfo(),
        [StoneType.PLATFORM_BTN] = () => new TrigerStoneInfo(),
        [StoneType.PLATFORM_LEVER] = () => new TrigerStoneInfo(),
        [StoneType.RED] = () => new RegularStoneInfo(),
        [StoneType.BLUE] = () => new RegularStoneInfo(),
        [StoneType.GREEN] = () => new RegularStoneInfo(),
        [StoneType.YELLOW] = () => new RegularStoneInfo(),
        [StoneType.ORANGE] = () => new RegularStoneInfo(),
        [StoneType.PURPLE] = () => new RegularStoneInfo(),
        [StoneType.PINK] = () => new RegularStoneInfo(),
        [StoneType.EMPTY] = () => new EmptyStoneInfo(),
        [StoneType.EMPTY_COLUMN] = () => new EmptyColumnStoneInfo(),
        [StoneType.SUPER] = () => new SuperStoneInfo(),
        [StoneType.SWIPE] = () => new SwipeStoneInfo(),
        [StoneType.ICE_CREAM] = () => new IceCreamStoneInfo(),
        [StoneType.PLATE] = () => new PlateStoneInfo(),
        [StoneType.WATER] = () => new WaterStoneInfo(),
        [StoneType.LOCK] = () => new LockStoneInfo(),
        [StoneType.RUNE_ANY] = () => new RuneStoneInfo(),
        [StoneType.RUNE_CLAW] = () => new RuneStoneInfo(),
        [StoneType.RUNE_BALL] = () => new RuneStoneInfo(),
        [StoneType.RUNE_PAW] = () => new RuneStoneInfo(),
        [StoneType.RUNE_EYE] = () => new RuneStoneInfo(),
        [StoneType.MILK] = () => new MilkStoneInfo(),
        [StoneType.SWIRL] = () => new SwirlStoneInfo(),
        [StoneType.FISH] = () => new FishStoneInfo(),
        [StoneType.CHEST] = () => new ChestStoneInfo(),
        [StoneType.HORN] = () => new HornStoneInfo(),
        [StoneType.CRAFT] = () => new CraftStoneInfo(),
        [StoneType.CRAFT_DESTROYED] = () => new CraftStoneInfo(),
        [StoneType.BLOCKER_MOVED] = () => new CraftStoneInfo(),
        [StoneType.GLASS] = () => new GlassStoneInfo(),
        [StoneType.EMPTY_NET] = () => new EmptyNetStoneInfo(),
        [StoneType.INKWELL] = () => new InkwellStoneInfo(),
        [StoneType.MOTION] = () => new MotionStoneInfo(),
        [StoneType.GHOST] = () => new GhostStoneInfo(),
        [StoneType.FLOWER] = () => new FlowerStoneInfo(),
    };

    /// <summary>The behaviour for a stone of this kind and effect: the one it has, when that fits, or else a new one.</summary>
    public static StoneInfo create(GameStone stone, StoneType stoneType, StoneEffect? effect)
    {
        if (stone.info is { } current && current.getStoneType() == stoneType && current.realEffect() == effect)
            return current;

        var info = construct(stoneType, effect);
        info.setStone(stone);
        info.setStoneType(stoneType);
        info.setEffect(effect);
        return info;
    }

    // A kind without a behaviour of its own, which only a faulty level gives to a stone, gets the common one.
    static StoneInfo construct(StoneType stoneType, StoneEffect? effect) =>
        effect != null && EFFECTS_MAP.TryGetValue(effect, out var make) || TYPES_MAP.TryGetValue(stoneType, out make)
            ? make()
            : new StoneInfo();
}
