/*
 * Runs the scoring of a level: the addScoreFor methods take an explosion, find the prices for its
 * stone, cell or side effects, and pass each through add, which records it on the explosion and
 * adds it to the running sum. setRequirements must come first, since prices depend on the goals.
 * The combo fields carry over from match to match, so a new move needs resetCombo. The sum stays
 * inside this object until sinhroniseScores writes it to the level's counter and announces it.
 */
using injection;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using pellatrove.game.stonesComponents;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game;

/// <summary>
/// Keeps the score of one level, and enters on each explosion what it earned. Matches that follow from one move are worth
/// more and more.
/// </summary>
public partial class ScoreController
{
    [Injected] protected GameField _field;
    [Injected] protected BossAIController _bossAIController;
    [Injected] protected FieldBuilderDO _pBuilderDO;
    [Injected] protected LevelCounter _counter;
    [Injected] protected IEventDispatcher _ed;

    /// <summary>The matches since the move began that raised the worth of the next, and all matches with one.</summary>
    protected int _combo;
    /// <summary>
    /// Goal matches raise this but not _combo. After one goal match the next plain match is worth 0
    /// + 2 * 60 = 120; after one plain match it is 60 + 120 = 180.
    /// </summary>
    protected int _comboFactor = 1;

    protected int _scores;
    /// <summary>
    /// Points since the last resetCombo; resetScores leaves them as they are.
    /// </summary>
    protected int _scoresCombo;

    /// <summary>What the level's goals count.</summary>
    protected HashSet<string?> _requirements = [];

    /// <summary>
    /// Takes a snapshot of the goals' keys and replaces the earlier set, so later changes to the
    /// goals are not seen until it runs again.
    /// </summary>
    public virtual void setRequirements() => _requirements = [.. _pBuilderDO.requirements.ConvertAll(goal => goal.getKey())];

    // The sum

    public virtual int getScores() => _scores;
    public virtual int getScoresCombo() => _scoresCombo;
    public virtual int getCombo() => _combo;
    public virtual int getComboBonus() => getCombo() * SCORES_COMBO_BONUS;

    /// <summary>Only the player scores, and only on the real board.</summary>
    public virtual void addScores(int scores)
    {
        // Refused points also end the combo, so a run built up here cannot raise the player's next
        // match.
        if (!_field.player || _field.isUnit)
        {
            resetCombo();
            return;
        }
        _scores += scores;
        _scoresCombo += scores;
    }

    public virtual void resetScores() => _scores = 0;

    public virtual void resetCombo() => (_combo, _scoresCombo, _comboFactor) = (0, 0, 1);

    public virtual void incrementCombo() => _combo++;

    /// <summary>Publishes the sum.</summary>
    public virtual void sinhroniseScores()
    {
        // Written before the event goes out, so that a listener reading the counter finds the new
        // sum. It replaces the count instead of adding to it. While the counter is disabled the
        // write is dropped, but the event is still sent.
        _counter.setCounterValue(LevelCounter.SCORES, _scores);
        _ed.dispatchEvent(new GameEvent(GameEvent.SCORES_CHANGE));
    }

    // What explosions earn

    /// <param name="calcRegular">A plain stone scores. Only one of each match does.</param>
    public virtual void addScoreForStone(Explosion explosion, GameStone stone, bool calcRegular)
    {
        // Up to three entries are made: the stone, the bonus stone it leaves, and the blast. A
        // first plain match that leaves a line bonus gives 60 and 120, and under effect NONE
        // nothing for a blast.
        add(explosion, scoreOf(explosion, stone, calcRegular));
        if (explosion.createdBonus is { } bonus) add(explosion, getScoreForCreatedBonus(bonus.effect, stone.stoneType));
        add(explosion, explosion.effect == ExplosionEffect.EXCALIBUR
            ? getScoreForExcalibur(explosion)
            : getScoreForBonus(explosion));
    }

    public virtual void addScoreForCell(Explosion explosion, GameCell cell, ConcreteEffect? cellExplosion)
    {
        // At most one branch pays, so a finish cell earns its motion score only when the hit was
        // not on ink, puddle or ice.
        if (cellExplosion == ConcreteEffect.INK) add(explosion, getScoreForInk());
        else if (cellExplosion == ConcreteEffect.PUDDLE) add(explosion, getScoreForPuddle());
        else if (cellExplosion == ConcreteEffect.ICE || cellExplosion == ConcreteEffect.ICE_DESTROYED)
            add(explosion, getScoreForIce(1));
        else if (cell.motionData is { motionType: MotionData.TYPE_FINISH }) add(explosion, getScoreForMotion());
    }

    public virtual void addScoreForSubEffect(Explosion explosion)
    {
        if (explosion.subEffects == null) return;
        foreach (var (effect, count) in explosion.subEffects)
        {
            // Colour pays only at a count of exactly 1, while the column effects pay once per
            // entry whatever the count.
            if (effect == ConcreteEffect.COLOR && count == 1) add(explosion, new(scoreForColor, ScoreType.COLOR));
            else if (effect == ConcreteEffect.COLUMN_DAMAGE) add(explosion, new(SCORES_COLUMN_DAMAGE, ScoreType.COLUMN));
            else if (effect == ConcreteEffect.COLUMN_DESTROY) add(explosion, new(scoreForColumn, ScoreType.COLUMN));
        }
    }

    /// <summary>
    /// With a boss the price is fixed at 250, and an override of getScoreColor has no effect.
    /// </summary>
    int scoreForColor => _bossAIController.boss != null ? SCORES_COLOR_BOSS_LEVEL : getScoreColor();

    int scoreForColumn => isGoal(RequirementTypes.COLUMN) ? SCORES_COLUMN_DESTROY_GOAL : SCORES_COLUMN_DESTROY;

    void add(Explosion explosion, Score? score)
    {
        if (score == null) return;
        // Recorded even if addScores then refuses the points, so an explosion can carry scores
        // that never reached the sum.
        explosion.scores.Add(score);
        addScores(score.value);
    }

    /// <summary>The outermost thing that the hit reaches scores.</summary>
    Score? scoreOf(Explosion explosion, GameStone stone, bool calcRegular)
    {
        var kind = stone.stoneType;
        // The order of these tests is the rule: the first that fits pays alone. A stone with both
        // amber and a net earns only the amber price.
        if (stone.isAmber) return getScoreForAmber();
        if (stone.isInkElement) return getScoreForInkElement();
        if (stone.isNet || kind == StoneType.EMPTY_NET) return getScoreForNet();
        if (stone.isSand) return getScoreForSand();
        // A barrier's answer is final even when it is null; marks and effects further down are not
        // tried for it.
        if (stone.isBarrier()) return scoreOfBarrier(stone);
        if (stone.mark) return getScoreForMark();
        if (explosion.effect == ExplosionEffect.RUNE) return getScoreForRune();
        if (kind == StoneType.CRAFT) return getScoreForCraft(stone.level);
        if (stone.effect == StoneEffect.KEY) return getScoreForKey();
        if (stone.effect == StoneEffect.ENERGY) return getScoreForEnergy();
        if (stone.effect == StoneEffect.CLIMB) return getScoreForClimb();
        if (stone.effect == StoneEffect.SWIPE && stone.destructibleSwipe) return getScoreForSwipe();
        return scoreOfColour(explosion, stone, calcRegular);
    }

    Score? scoreOfBarrier(GameStone stone)
    {
        var kind = stone.stoneType;
        if (kind == StoneType.FISH) return getScoreForFish(stone.level);
        if (kind == StoneType.GHOST) return getScoreForGhost();
        // A chest gets its own price only at level 1; at other levels it is priced by its kind,
        // like the remaining barriers.
        return kind == StoneType.CHEST && stone.level == 1 ? getScoreForChest() : getScoreForBarriers(kind);
    }

    Score? scoreOfColour(Explosion explosion, GameStone stone, bool calcRegular)
    {
        if (calcRegular || stone.mirrorCopy)
        {
            // The factor is used first and raised afterwards, and only if the match scored.
            var score = getScoreForGoalStones(stone.stoneType, _comboFactor, explosion.effect);
            if (score != null) _comboFactor++;
            return score;
        }
        // Stones that do not stand for their match earn nothing, unless an ice cream blast is the
        // parent; then each gives a flat 60 and leaves the combo alone.
        return explosion.parentEffect == ExplosionEffect.ICE_CREAM_ROLL || explosion.parentEffect == ExplosionEffect.ICE_CREAM_SUPER
            ? getScoreForRegularStones(stone.stoneType, explosion.effect)
            : null;
    }
}
