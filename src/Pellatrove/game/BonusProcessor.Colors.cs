using pellatrove.game.selector;

namespace pellatrove.game;

/// <summary>Blasts that reach all stones of a colour, or turn them into bonuses.</summary>
public partial class BonusProcessor
{
    /// <summary>The last attempt to draw a colour that the board still has.</summary>
    public const int MAX_EXPLODE_BONUS_SUPER_BOMB_ITERATION = 6;

    // What may become a bonus of a kind: plain stones, and those that are one already.
    public static readonly List<StoneEffect> LINES = [StoneEffect.HORIZONTAL, StoneEffect.VERTICAL, StoneEffect.NONE];
    public static readonly List<StoneEffect> BOMB = [StoneEffect.BOMB, StoneEffect.BIG_BOMB, StoneEffect.NONE];
    public static readonly List<StoneEffect> SQUARE = [StoneEffect.SQUARE, StoneEffect.NONE];
    public static readonly List<StoneEffect> DIAGONAL = [StoneEffect.DIAGONAL, StoneEffect.NONE];

    /// <summary>The stones of the target's own colour that the next hit reaches.</summary>
    public virtual List<GameStone> selectByTargetType(GameStone target) =>
        _field.selectStones(new BY_STONE_TYPE_NO_BLOCKERS(target.getStoneType()), SelectType.ACTIVE_FIELD);

    /// <summary>The free, unmarked stones of the target's own colour with one of the effects, without the target.</summary>
    public virtual List<GameStone> selectByTypeEffects(GameStone target, List<StoneEffect> effects) =>
        _field.selectStones(new BY_STONE_TYPE_EFFECTS_NO_BLOCKERS(target, effects), SelectType.ACTIVE_FIELD);

    // Blasts of a drawn colour. After an attempt that finds nothing a colour is drawn twice, for the next attempt draws its
    // own: replays depend on the number of draws.

    /// <summary>What a super reaches that another blast set off; none when the lollipop was used on it.</summary>
    public virtual List<GameStone>? explodeBonusSuperStones(GameStone stone, int iteration, Explosion? parentExplosion)
    {
        if (isUsedOn(stone, parentExplosion, ExplosionEffect.LOLLIPOP_SUPER))
            return null;

        while (true)
        {
            drawColour(stone);
            var stones = selectByTargetType(stone);
            if (stones.Count > 0 || iteration++ >= MAX_EXPLODE_BONUS_SUPER_BOMB_ITERATION)
                return stones;
            drawColour(stone);
        }
    }

    /// <summary>Turns the stones of a colour into bombs: the stone's own or, for a super, a drawn one.</summary>
    public virtual List<GameStone> explodeBonusSuperBombStones(GameStone stone, int level, int iteration = 0)
    {
        while (true)
        {
            if (stone.getStoneType() == StoneType.SUPER)
                drawColour(stone);
            var stones = superBombStones(stone, level);
            if (stones.Count > 0 || iteration++ >= MAX_EXPLODE_BONUS_SUPER_BOMB_ITERATION)
                return stones;
            drawColour(stone);
        }
    }

    /// <summary>A level that drops no colours gives none: then the stone keeps its own.</summary>
    void drawColour(GameStone stone)
    {
        var drawn = _field.generateShuffleStone(stone.posX, stone.posY).stoneType;
        if (drawn != StoneType.EMPTY)
            stone.stoneType = drawn;
    }

    static bool isUsedOn(GameStone stone, Explosion? parent, ExplosionEffect booster) =>
        parent?.effect == booster && parent.posX == stone.posX && parent.posY == stone.posY;

    // What a super makes of the colour of its partner. All answer the stones that are bonuses already, too.

    /// <param name="level">2 for bombs that blast once more after the fall.</param>
    public virtual List<GameStone> superBombStones(GameStone target, int level)
    {
        var stones = selectByTypeEffects(target, BOMB);
        foreach (var stone in stones)
            changeStoneEffect(stone, StoneEffect.BOMB, level);
        return stones;
    }

    public virtual List<GameStone> superLineStones(GameStone target)
    {
        var stones = selectByTypeEffects(target, LINES);
        foreach (var stone in stones)
        {
            if (!StoneEffect.isLine(stone.effect))
                changeStoneEffect(stone, StoneEffect.getRandomLine(_random.nextDouble()));
        }
        return stones;
    }

    public virtual List<GameStone> superSquareStones(GameStone target)
    {
        var stones = selectByTypeEffects(target, SQUARE);
        foreach (var stone in stones)
            changeStoneEffect(stone, StoneEffect.SQUARE);
        return stones;
    }

    public virtual List<GameStone> superDagonalStones(GameStone target)
    {
        var stones = selectByTypeEffects(target, DIAGONAL);
        foreach (var stone in stones)
            changeStoneEffect(stone, StoneEffect.DIAGONAL);
        return stones;
    }

    /// <summary>Gives a stone of the board another effect; one that has it already stays as it is.</summary>
    public virtual void changeStoneEffect(GameStone stone, StoneEffect effect, int level = 1)
    {
        if (stone.effect == effect)
            return;

        _generator.increaseAvailableCounters(stone);
        _stoneCounter.decreaseStoneCounter(stone);
        stone.effect = effect;
        stone.setLevel(level);
        _generator.decreaseAvailableCounters(stone);
        _stoneCounter.increaseStoneCounter(stone);

        _field.mirrorUpdateStone(stone);
        stone.mirrorSpawn = stone.getMirrored();
    }
}
