/*
 * Runs the finale of a won level as a chain of callbacks. After the glow, destroyBonuses explodes
 * the bonus stones on the board, and EXPLOSIONS_COMPLETE leads through explosionsFinished to
 * giveBonuses, which sends one star after another to chosen stones. When the timeline ends,
 * timeLineComplete sets _bonusesGiven and calls destroyBonuses again; that flag makes the next
 * EXPLOSIONS_COMPLETE end the game instead of starting another round. With nothing to explode,
 * destroyBonuses goes straight to giveBonuses, which ends the state if no move is left.
 */
using com.morvane.pellatrove.analytics;
using corvant;
using injection;
using pellatrove.domain;
using pellatrove.game.generators;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.sound;
using vantex.events;

namespace pellatrove.game.states;

/// <summary>
/// A won level plays itself out: its bonus stones explode, the moves that are left turn into more of them, and these
/// explode, too.
/// </summary>
public class BonusState : IFieldWrapperState
{
    public const string NAME = "bonusState";
    public const int AUTO_GAME_TRACK_LEVELS = 10;
    public const string AUTO_GAME_TRACKER_EVENT = "Autogame";

    const float GLOW_SECONDS = 0.3f;
    const float PRAISE_SECONDS = 1.5f;
    const double STAR_SPEED = 1.5;

    /// <summary>Seconds between two stars.</summary>
    const float STAR_DELAY = 0.2f;

    /// <summary>So many moves become a star each; after them, one star takes several moves.</summary>
    const int SINGLE_MOVES = 5;
    /// <summary>
    /// An upper limit: the last star takes what remains, which may be less.
    /// </summary>
    const int MOVES_OF_LATER_STARS = 3;

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected ScoreController _scoreController;
    [Injected] protected FieldFlow _flow;
    [Injected] protected IFieldView _view;
    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected GameField _field;
    [Injected] protected IEffectsLayer _effects;
    [Injected] protected IStoneLayer _stones;
    [Injected] protected IScoreLayer _scoreLayer;
    [Injected] protected CombinationsCleanController _combinationsCleanController;
    [Injected] protected RandomGenerator _random;
    [Injected] protected SoundManager _soundManager;

    /// <summary>
    /// False during the first round of explosions, true once the stars have landed;
    /// explosionsFinished chooses its way by it.
    /// </summary>
    protected bool _bonusesGiven;
    /// <summary>
    /// Null until giveBonuses runs, hence the null test in dispose.
    /// </summary>
    protected TimelineLite? _timeLine;

    public virtual string name => NAME;

    public virtual void start()
    {
        _combinationsCleanController.start();
        _ed.addEventListener(GameEvent.EXPLOSIONS_COMPLETE, explosionsFinished);
        // Reset on each start, or a second run of the same object would end after its first
        // explosions.
        _bonusesGiven = false;
        startFieldGlow(doStart);
    }

    public virtual void stop()
    {
        _combinationsCleanController.stop();
        _ed.removeEventListener(GameEvent.EXPLOSIONS_COMPLETE, explosionsFinished);
    }

    [BeforeTeardown]
    public virtual void dispose() => _timeLine?.kill();

    public virtual void doStart()
    {
        FPSCounter.getInstance().autoPlay = true;
        _soundManager.playMusic(Sounds.AUTO_GAME_THEME);
        playAnimation();
        trackStatistics();
    }

    public virtual void trackStatistics()
    {
        var level = Repository.getInstance().currentLevel;
        // The limit is inclusive: level 10 is still tracked, level 11 is not.
        if (level <= AUTO_GAME_TRACK_LEVELS)
            Trackers.AMPLITUDE.trackAmplitude(AUTO_GAME_TRACKER_EVENT, new() { ["Level"] = level });
    }

    public virtual void playAnimation()
    {
        if (_scoreLayer.showWellPlayedComplement()) Delayed.call0(PRAISE_SECONDS, destroyBonuses);
        else destroyBonuses();
    }

    /// <summary>Explodes all bonus stones at once.</summary>
    public virtual void destroyBonuses()
    {
        var stones = _field.selectStones(new BONUS_STATE_EXPLODE(), SelectType.ACTIVE_FIELD);
        // An empty selection causes no explosion and so no event to wait for; the next step is
        // called directly. Otherwise all stones go into one Combination, with the first as its
        // main stone.
        if (stones.Count == 0) giveBonuses();
        else _flow.explode([new Combination(stones[0], horizontal: stones)]);
    }

    public virtual void explosionsFinished(Event @event)
    {
        if (_bonusesGiven) endState();
        else giveBonuses();
    }

    public virtual void endState()
    {
        // The fade is only begun here; endGame follows at once, without waiting for it.
        disableFieldGlow(GLOW_SECONDS);
        _flow.endGame();
    }

    public virtual void startFieldGlow(Action callback) => _view.fadeGlowIn(GLOW_SECONDS, callback);

    public virtual void disableFieldGlow(float seconds) => _view.fadeGlowOut(seconds);

    // Moves become bonus stones

    /// <summary>The moves that each star takes.</summary>
    public static List<int> getBonusCount(int moves)
    {
        var counts = new List<int>();
        // The step reads the count just added, so taken is the sum so far. With 12 moves the
        // result is 1, 1, 1, 1, 1, 3, 3, 1; with none it is empty.
        for (var taken = 0; taken < moves; taken += counts[^1])
            counts.Add(Math.Min(moves - taken, taken < SINGLE_MOVES ? 1 : MOVES_OF_LATER_STARS));
        return counts;
    }

    public virtual void giveBonuses()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.BONUS_CLEAN_CYCLE_END, _levelCounter));
        // Must exist before initStepBonuses, which inserts the flights into it.
        _timeLine = new TimelineLite();
        // On false, endState has already run, so nothing may be played.
        if (!initStepBonuses()) return;
        _timeLine.onComplete(timeLineComplete);
        _timeLine.play();
    }

    /// <summary>Chooses a stone for each star. False when no move is left.</summary>
    public virtual bool initStepBonuses()
    {
        var moves = _levelCounter.movesLeft;
        var steps = getBonusCount(moves);
        if (steps.Count == 0)
        {
            endState();
            return false;
        }

        var candidates = _field.selectStones(StoneSelector.FOR_BONUS, SelectType.ACTIVE_FIELD);
        // Each star needs a stone of its own, so a board with few candidates gets fewer stars than
        // planned.
        var count = Math.Min(steps.Count, candidates.Count);
        var score = _scoreController.getEndGameStepBonus();
        var chosen = chooseStones(candidates, count);
        for (var i = 0; i < count; i++)
            _timeLine!.insert(createRandomBonus(chosen[i].stone, chosen[i].effect, score, steps[i]), i * STAR_DELAY);
        // Every move earns the score once: each star adds it on landing, the rest is added now.
        // With 12 moves and 8 stars, 4 shares are added here and 8 later.
        if (score > 0)
            for (var i = count; i < moves; i++) _field.addBonusScore(score);
        return true;
    }

    /// <summary>
    /// Draws the stones, then their directions. All is drawn before the first star flies, so that the level repeats however
    /// long the flights take. The last of several candidates is never drawn.
    /// </summary>
    List<(GameStone stone, StoneEffect effect)> chooseStones(List<GameStone> candidates, int count)
    {
        var stones = new List<GameStone>();
        for (var i = 0; i < count; i++)
        {
            var index = _random.nextInt(candidates.Count - 1);
            stones.Add(candidates[index]);
            // Removal keeps a stone from being chosen twice. It also shortens the caller's list.
            candidates.RemoveAt(index);
        }
        return stones.ConvertAll(stone => (stone, StoneEffect.getRandomLine(_random.nextDouble())));
    }

    public virtual TweenLite createRandomBonus(GameStone stone, StoneEffect effect, int score, int movesToBurn) =>
        _effects.showStarFromPanel(stone, STAR_SPEED, () => createRandomBonusComplete(stone, effect, score, movesToBurn));

    /// <summary>A star has landed.</summary>
    public virtual void createRandomBonusComplete(GameStone stone, StoneEffect effect, int score, int movesToBurn)
    {
        // The effect has to be set before updateStone is given the stone.
        stone.effect = effect;
        if (score > 0) showScore(stone, score);
        _stones.updateStone(stone);
        // MOVE_COUNT counts used moves upwards, and it is raised before the events so that
        // listeners read the new value.
        _levelCounter.addCounterValue(LevelCounter.MOVE_COUNT, movesToBurn);
        _ed.dispatchEvent(new GameEvent(GameEvent.EXPLOSION, _levelCounter));
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MOVES_COUNT));
        _soundManager.playSound(Sounds.BONUS_APPEAR);
    }

    public virtual void showScore(GameStone stone, int score)
    {
        _scoreLayer.showScore(stone, score);
        _field.addBonusScore(score);
    }

    /// <summary>All stars have landed, and no move is left.</summary>
    public virtual void timeLineComplete()
    {
        // Setting the counter to its full value also uses up moves that no star took when
        // candidates were short.
        _levelCounter.setCounterValue(LevelCounter.MOVE_COUNT, _levelCounter.getValue(LevelCounter.HAS_MOVES));
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MOVES_COUNT));
        // Must precede destroyBonuses, whose explosions lead back to explosionsFinished.
        _bonusesGiven = true;
        destroyBonuses();
    }
}
