using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.game;
using pellatrove.game.directionRules;
using pellatrove.game.selector;
using pellatrove.misc;

namespace pellatrove;

/// <summary>
/// Filling and shuffling the board until it has no match that is ready and a move that makes one. All draws come from the
/// level's own stream.
/// </summary>
public partial class FieldBuilder
{
    /// <summary>Attempts at a shuffle.</summary>
    public const int MAX_ITERATIONS = 50;

    /// <summary>Attempts at another colour for one stone.</summary>
    public const int INTERATOR_TYPE = 100;

    public static bool havePossibleCombinations(GameField field) => field.hasPossibleCombination(RULE_EQUAL_TYPE.instance);

    /// <summary>Whether matches lie ready.</summary>
    public static bool haveCombinations(GameField field, bool findSuper)
    {
        var stones = field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD);
        return stones.Count > 0 && field.findCombinations(stones, findSuper: findSuper).Count > 0;
    }

    // Stones whose colour is still open

    public virtual void checkAndCreateCombination(GameField field)
    {
        if (!havePossibleCombinations(field)) createCombinationAtRandomStones(field);
    }

    /// <summary>Colours a few stones so that they make a move. If the drop rules allow none, it breaks them.</summary>
    public virtual void createCombinationAtRandomStones(GameField field)
    {
        var moves = field.findPossibleCombinationForRandomStones();
        if (moves.Count == 0) return;

        ArrayUtils.shuffleArray(moves, field.random);
        if (!moves.Exists(move => field.tryCreateCombination(move)))
            field.tryCreateCombination(moves[0], force: true);
    }

    /// <summary>Colours all of them, in random order.</summary>
    public virtual void fillRandomStones(GameField field)
    {
        var places = new List<(int x, int y, StoneEffect effect)>();
        for (var x = 0; x < field.width; x++)
            for (var y = 0; y < field.height; y++)
                if (field.getStone(x, y) is { } stone && stone.stoneType == StoneType.RANDOM) places.Add((x, y, stone.effect));

        ArrayUtils.shuffleArray(places, field.random);
        foreach (var (x, y, effect) in places) field.generateStartStone(x, y, effect);
    }

    // Shuffling

    /// <summary>
    /// Deals the looks of the stones that meet the condition out among them, until no match lies ready and a move is possible.
    /// If chance does not bring that about, it makes a move.
    /// </summary>
    public static void fillFieldAndRemoveCombinations(GameField field, IStoneSelector condition)
    {
        var moves = countMoves();
        var isReady = haveCombinations(field, findSuper: false);
        var stones = field.selectStones(condition, SelectType.ACTIVE_FIELD);
        var attempts = 0;
        for (; (isReady || moves == 0) && attempts < MAX_ITERATIONS; attempts++)
        {
            field.shuffle(stones);
            moves = countMoves();
            isReady = haveCombinations(field, findSuper: false);
        }
        Cc.infoch(CHANNEL, "shuffles:", attempts, "combinations:", moves, "haveCombinations:", isReady);
        if (isReady) trackDesign("ReadyCombinations");
        else if (moves == 0) createRandomCombination(field);

        int countMoves() => field.findPossibleCombination(RULE_EQUAL_TYPE.instance).Count;
    }

    public static void createRandomCombination(GameField field)
    {
        if (getRandomCombination(field) is { } move)
        {
            setFakeCombination(field, move);
            return;
        }
        Cc.errorch(CHANNEL, "CAN'T CREATE FIELD");
        trackDesign("NoMoves");
    }

    /// <summary>A move that other colours would make possible; one of three stones if there is any.</summary>
    public static Combination? getRandomCombination(GameField field)
    {
        var moves = getAllAvailableCombinations(field.findPossibleCombination(RULE_ANY_TYPE.instance));
        if (moves.FindAll(static move => move.stones.Count == 2) is { Count: > 0 } plain) moves = plain;

        if (moves.Count == 0) return null;

        // The last one is left out unless it is the only one; replays rely on that.
        return moves[(int)(field.random.nextDouble() * (moves.Count - 1))];
    }

    /// <summary>The moves all of whose partners are plain colours.</summary>
    public static List<Combination> getAllAvailableCombinations(List<Combination> combinations) =>
        combinations.FindAll(static move => move.stones.TrueForAll(static stone => stone.stoneType.regular));

    /// <summary>Gives the partners of a moved stone its colour.</summary>
    public static void setFakeCombination(GameField field, Combination combination)
    {
        if (changeCombination(field, combination) is not { } colour) return;
        foreach (var stone in combination.stones) stone.stoneType = colour;
    }

    /// <summary>The colour for a move, of which the stone in its way must not be, or the match would be ready already.</summary>
    public static StoneType? changeCombination(GameField field, Combination? combination)
    {
        if (combination?.stone is not { } moved) return null;
        var near = field.getStoneNear(moved.posX, moved.posY, combination.direction!, SelectType.ACTIVE_FIELD);
        var colour = moved.stoneType;
        if (near == null) return colour;

        if (!colour.regular) colour = anotherColour();
        for (var i = 0; i < INTERATOR_TYPE && near.stoneType == colour; i++) near.stoneType = anotherColour();
        return colour;

        StoneType anotherColour() => field.generateShuffleStone(near.posX, near.posY).stoneType;
    }

    static void trackDesign(string outcome) =>
        Analytics.trackDesign("Levels:GenAttempsEnd:" + outcome, 1, Analytics.areaLevel(_levelForAnalytics));
}
