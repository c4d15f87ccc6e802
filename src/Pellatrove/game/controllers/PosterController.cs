using dorrel.console;
using injection;
using pellatrove.game.data;
using pellatrove.game.events;
using pellatrove.game.generators;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.game.selector.cells;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game.controllers;

/// <summary>
/// Posters under the ice. Whoever has cleared all cells of one gets it: the stones on it are blown away, and it flies to its
/// goal. A level may name more places for posters than it wants; then it is drawn which are taken.
/// </summary>
public class PosterController : CycleEndMechanicBase
{
    /// <summary>Seconds between the poster's blast and the fall.</summary>
    public const double POSTER_EXPLOSION_DELAY = 1;

    public const int MAX_CREATE_ITERATIONS = 10;

    const string CHANNEL = "Poster";
    const string KIND = "poster";

    static readonly IStoneSelector checker = StoneSelector.DESTRUCTIBLE_FROM_POSTER;

    [Injected] protected FieldBuilderDO _pBuilderDO;
    [Injected] protected FieldTable _fieldTable;
    [Injected] protected LevelCounter _counter;
    [Injected] protected ScoreController _scoreController;
    [Injected] protected RandomGenerator _random;

    /// <summary>How many of each kind have been hung where kinds are limited.</summary>
    protected readonly Dictionary<string, int> _postersAdded = [];

    protected readonly List<Poster> _allPosters = [];

    /// <summary>Those that have come free in this move.</summary>
    protected readonly List<Poster> _posterReadyToFly = [];

    protected int _numPostersForWin;

    public virtual List<Poster> allPosters => _allPosters;

    // The start of a level

    /// <summary>Hangs as many posters as the level wants. When there is no room for them, it wants fewer.</summary>
    public virtual void setupSource()
    {
        if (_pBuilderDO.getRequirementByType(RequirementTypes.POSTER) is not { } goal) return;

        _numPostersForWin = goal.getCount();
        var candidates = getPosters(_fieldTable);
        if (candidates.Count == 0) return;

        for (var attempt = 0; attempt < MAX_CREATE_ITERATIONS && !tryToHang(candidates, attempt); attempt++)
        {
        }
        if (_allPosters.Count < _numPostersForWin)
        {
            Cc.warnch(CHANNEL, $"Can't create {_numPostersForWin} ! Please fix this level.");
            Cc.warnch(CHANNEL, "Fixing requirement to prevent deadlock");
            goal.updateCount(_numPostersForWin = _allPosters.Count);
        }
        setPostersToField();
    }

    /// <summary>True when another attempt would bring nothing more.</summary>
    bool tryToHang(List<Poster> candidates, int attempt)
    {
        Cc.logch(CHANNEL, $"Try create posters. Iteration {attempt}");
        _allPosters.Clear();
        ArrayUtils.shuffleArray(candidates, _random);
        ArrayUtils.sortArray(candidates, new PostersBySizeSorter());
        if (isLimitedSelected()) anomalySelectPostersToDeploy(candidates);
        else selectedPostersToDeploy(candidates);

        if (_allPosters.Count >= _numPostersForWin) return true;

        var isMost = _allPosters.Count == addedSum();
        var created = isMost ? "Created max available" : "Created ";
        Cc.logch(CHANNEL, $"{created}{_allPosters.Count} from {_numPostersForWin} addedSum{addedSum()}");
        return isMost;
    }

    public static List<Poster> getPosters(FieldTable fieldTable) =>
        fieldTable.selectCells(CellSelector.POSTER_CELLS, SelectType.ALL_FIELD).ConvertAll(static cell => cell.poster!);

    /// <summary>Whether the level still has room for more posters of a kind that it limits.</summary>
    public virtual bool isLimitedSelected() =>
        _pBuilderDO.postersLimit.Any(limit => limit.Value > _postersAdded.GetValueOrDefault(limit.Key));

    public virtual int addedSum() => _postersAdded.Values.Sum();

    /// <summary>Hangs those that overlap no other one, until there are enough.</summary>
    public virtual void selectedPostersToDeploy(List<Poster> objectsInTileMap)
    {
        foreach (var poster in objectsInTileMap)
        {
            if (_allPosters.Count == _numPostersForWin) return;
            if (!isObjectOverlappingObjectsInVector(poster, _allPosters)) _allPosters.Add(poster);
        }
    }

    /// <summary>Hangs as many as the limits of their kinds allow.</summary>
    public virtual void anomalySelectPostersToDeploy(List<Poster> objectsInTileMap)
    {
        foreach (var poster in objectsInTileMap)
            if (!isObjectOverlappingObjectsInVector(poster, _allPosters) && validPosterCount(poster)) _allPosters.Add(poster);
    }

    /// <summary>Counts a poster in, if its kind allows one more.</summary>
    public virtual bool validPosterCount(Poster poster)
    {
        var kind = $"{KIND}{poster.size.width}x{poster.size.height}";
        var added = _postersAdded.GetValueOrDefault(kind);
        if (added >= _pBuilderDO.postersLimit.GetValueOrDefault(kind)) return false;

        _postersAdded[kind] = added + 1;
        return true;
    }

    public static bool isObjectOverlappingObjectsInVector(Poster poster, List<Poster> objectsInVector) =>
        objectsInVector.Exists(other => other != poster && poster.hitTestPoster(other));

    /// <summary>Looks anew at what covers the posters, because cells have moved. One that has lost its last ice comes free.</summary>
    public virtual void setPostersToField()
    {
        foreach (var poster in _allPosters)
        {
            if (isCollected(poster)) continue;
            poster.updateHealthAreas(_field);
            if (poster.health == 0) removePosterFromField(poster);
        }
    }

    static bool isCollected(Poster poster) => poster is { health: 0, cells.Count: > 0 };

    // How far they are

    public virtual double getCompletionProgress() => (double)getNumCleanedPoster() / _allPosters.Count;

    /// <summary>The posters that are still covered.</summary>
    public virtual int getCountDirtyPosters() => _allPosters.Count - getNumCleanedPoster();

    public virtual int getNumCleanedPoster() => _allPosters.Count(static poster => poster.health == 0);

    public virtual void removeDeadObjects() => _allPosters.RemoveAll(static poster =>
    {
        if (poster.health > 0) return false;
        poster.clearCellsFromPoster();
        return true;
    });

    // The ice

    /// <summary>The last ice of the cell has gone.</summary>
    public virtual void hitPostersAtCell(GameCell cell)
    {
        foreach (var poster in _allPosters)
            if (poster.health > 0 && poster.hit(cell) && poster.health == 0) removePosterFromField(poster);
    }

    /// <summary>New ice has come onto the cell.</summary>
    public virtual void spawnBlockerToCell(GameCell? cell)
    {
        if (cell == null) return;
        foreach (var poster in _allPosters)
            if (poster.health > 0) poster.addHealth(cell);
    }

    /// <summary>The poster has come free. It goes when the board has come to rest.</summary>
    public virtual void removePosterFromField(Poster poster) => _posterReadyToFly.Add(poster);

    // The end of a move

    /// <summary>Posters may come free in every pass, also in the one that wins the level.</summary>
    public override bool permitExecute(int levelState) => true;

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        if (_posterReadyToFly.Count == 0) return null;

        List<Combination> combinations = [];
        foreach (var poster in _posterReadyToFly)
        {
            if (createDestroyPosterCombination(poster) is { } combination) combinations.Add(combination);
            poster.clearCellsFromPoster();
            _scoreController.addScores(getScore(poster));
            _ed.dispatchEvent(new PosterEvent(PosterEvent.REMOVE_POSTER, poster));
            _counter.addCounterValue(RequirementTypes.POSTER, 1);
        }
        _posterReadyToFly.Clear();
        _scoreController.sinhroniseScores();
        return combinations.Count == 0 ? null : new CycleEndMechanicResult(CycleEndMechanicResult.EXPLOSION, combinations);
    }

    public virtual int getScore(Poster poster) => poster.size.width * poster.size.height * _scoreController.getScorePoster();

    /// <summary>Blows away the stones that lie on the poster; none when there are none.</summary>
    public virtual Combination? createDestroyPosterCombination(Poster poster)
    {
        List<GameStone> stones =
        [
            .. poster.cells.Where(static part => !part.Value && part.Key.stone != null && checker.check(part.Key))
                .Select(static part => part.Key.stone!),
        ];
        return stones.Count == 0
            ? null
            : new Combination(stones[0], horizontal: stones[1..], fromBooster: true) { delayBeforeFallStones = POSTER_EXPLOSION_DELAY };
    }
}
