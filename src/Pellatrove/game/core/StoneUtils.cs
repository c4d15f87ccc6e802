/*
 * Applies a set of optional changes to a stone and its cell, where a null value leaves the present
 * one as it is. updateParams works through them in a fixed order, and a later change wins over an
 * earlier one that can't go with it. setKind clears the layers that a new kind can't bear, while
 * setSand does the reverse and replaces a kind that can't bear sand.
 */
using pellatrove.game.core.controllers.bossFight;

namespace pellatrove.game.core;

/// <summary>Makes other stones of stones, so that what can't lie on one stone never does.</summary>
public static class StoneUtils
{
    public static void updateParams(GameStone stone, GameCell? cell, BossBlockerDataParams change)
    {
        if (change.level is { } level) stone.setLevel(level);
        if (change.regularOnly) setRegularTypeIfNeed(stone);
        // The kind comes before the layers: a change to FISH with sandLevel 2 first clears the old
        // sand, then setSand turns the fish into RANDOM with sand 2.
        if (change.stoneType is { } kind) setKind(stone, cell, kind, change);
        if (change.sandLevel is { } sand) setSand(stone, sand);
        // This asks for the kind that the steps above have left, not the one that the stone came
        // with.
        if (change.inkLevel is { } ink && !isNotInteractionWithInk(stone.stoneType)) cell?.inkLevel = ink;
        // Amber also removes sand that this same change has just laid; null or 0 doesn't.
        if (change.amberLevel > 0) stone.sandLevel = 0;
        if (change.inkElementLevel is { } element)
        {
            if (element > 0) stone.sandLevel = 0;
            if (isNotInteractionWithInkElement(stone.stoneType)) stone.stoneType = StoneType.RANDOM;
            stone.inkElementLevel = element;
        }
        stone.netLevel = change.netLevel ?? stone.netLevel;
        stone.amberLevel = change.amberLevel ?? stone.amberLevel;
        stone.mark = change.mark ?? stone.mark;
        if (change.effect != null)
        {
            stone.effect = change.effect;
            // The effect has brought its own.
            if (change.level != null) stone.setLevel(change.level.Value);
        }
        // Ice only grows: 2 replaces 1, but 1 leaves 2. Without a cell or a value the comparison
        // is false.
        if (change.setIceLevel > cell?.iceLevel) cell.iceLevel = change.setIceLevel.Value;
    }

    static void setKind(GameStone stone, GameCell? cell, StoneType kind, BossBlockerDataParams change)
    {
        if (kind == StoneType.RANDOM)
        {
            // A stone that may not become random keeps its kind and its layers.
            if (canBecomeRandom(stone, change)) stone.stoneType = kind;
            return;
        }
        if (isNotInteractionWithSand(kind)) stone.sandLevel = 0;
        if (isNotInteractionWithInk(kind)) cell?.inkLevel = 0;
        if (isNotInteractionWithInkElement(kind)) stone.inkElementLevel = 0;
        stone.stoneType = kind;
    }

    static bool canBecomeRandom(GameStone stone, BossBlockerDataParams change)
    {
        // The kind is read in two ways: the ink case goes by stoneType, the cases of effect,
        // regular and empty stones by getStoneType().
        var (own, relative) = (stone.getStoneType(), stone.stoneType);
        return change.inkElementLevel > 0 && (relative == StoneType.EMPTY || isNotInteractionWithInkElement(relative))
            || change.effect != null && (own == StoneType.INKWELL || own == StoneType.GHOST)
            || own.regular || own == StoneType.EMPTY;
    }

    static void setSand(GameStone stone, int level)
    {
        // Level 0 only takes sand away and leaves the kind and the other layers alone.
        if (level != 0)
        {
            if (isNotInteractionWithSand(stone.stoneType))
            {
                stone.stoneType = StoneType.RANDOM;
                stone.amberLevel = stone.inkElementLevel = 0;
            }
            else if (stone.isAmber) stone.amberLevel = 0;
            else if (stone.isInkElement) stone.inkElementLevel = 0;
        }
        stone.sandLevel = level;
    }

    public static void setRegularTypeIfNeed(GameStone? stone)
    {
        // For a null stone the comparison with false fails, so nothing happens.
        if (stone?.stoneType.regular == false) stone.stoneType = StoneType.RED;
    }

    public static void defaultStoneType(GameStone? stone)
    {
        // Unlike setRegularTypeIfNeed, this leaves special kinds as they are.
        if (stone?.stoneType == StoneType.EMPTY) stone.stoneType = StoneType.RED;
    }

    /// <summary>Kinds on which no sand can lie.</summary>
    public static bool isNotInteractionWithSand(StoneType kind) =>
        kind.rune || kind == StoneType.RUNE_ANY || kind == StoneType.FISH || kind == StoneType.PLATE
        || kind == StoneType.WATER || kind == StoneType.LOCK || kind == StoneType.HORN;

    /// <summary>Kinds under which no ink can lie.</summary>
    public static bool isNotInteractionWithInk(StoneType kind) =>
        kind == StoneType.FISH || kind == StoneType.WATER || kind == StoneType.CHEST || kind == StoneType.INKWELL;

    /// <summary>Kinds that no ink can cover.</summary>
    public static bool isNotInteractionWithInkElement(StoneType kind) =>
        kind == StoneType.FISH || kind == StoneType.WATER || kind == StoneType.PLATE;
}
