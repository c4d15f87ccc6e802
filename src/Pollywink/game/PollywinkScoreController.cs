using pellatrove.game;

namespace pollywink.game;

/// <summary>In this game, goals earn no more than anything else, and blasts earn by all that they reach.</summary>
public class PollywinkScoreController : ScoreController
{
    const int AMBER = 25;
    const int INKWELL = 1000;

    public override int getScoresDestroyedInkwell() => INKWELL;

    public override Score? getScoreForNet() => new(SCORES_DESTROYED_NETTED, ScoreType.NET);
    public override Score? getScoreForAmber() => new(AMBER, ScoreType.AMBER);
    public override Score? getScoreForPuddle() => new(getScoresPuddle(), ScoreType.PUDDLE);
    public override Score? getScoreForChest() => new(SCORES_DESTROYED_STONE, ScoreType.CHEST);
    public override Score? getScoreForCraft(int level) => new(SCORES_DESTROYED_STONE, ScoreType.CRAFT);
    public override Score? getScoreForFish(int level) => new(SCORES_DESTROYED_STONE, ScoreType.FISH);
    public override Score? getScoreForKey() => new(SCORES_DESTROYED_STONE, ScoreType.KEY);
    public override Score? getScoreForEnergy() => new(SCORES_DESTROYED_ENERGY, ScoreType.WHITE);

    public override Score? getScoreForGoalStones(StoneType stoneType, int factor, ExplosionEffect effect) =>
        effect == ExplosionEffect.NONE && stoneType != StoneType.EMPTY && stoneType != StoneType.MOTION
            ? scoreInCombo(stoneType, factor)
            : null;

    public override Score? getScoreForBarriers(StoneType stoneType)
    {
        if (stoneType == StoneType.FLOWER) return getScoreForFlower();
        var isFree = stoneType == StoneType.LOCK || stoneType == StoneType.HORN || stoneType == StoneType.SWIRL;
        return isFree ? null : worthOf(stoneType);
    }

    public override Score? calcScoresDestroyedStones(Score? score, Explosion explosion)
    {
        if (score != null) score.value += explosion.explosions.Count * SCORES_DESTROYED_STONE;
        return score;
    }
}
