using pellatrove.domain;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game.stoneGenerators;

/// <summary>How a level gets easier for a player who keeps losing it.</summary>
public partial class StoneGenerator
{
    /// <summary>What each step beyond the last one of a level adds to the weights of the favoured colours, in percent.</summary>
    const int EXTRA_EASE = 50;

    protected EaseData? _ease;
    protected EaseData? _currentEase;
    protected bool _addedPercent;

    /// <summary>The step that was chosen last.</summary>
    public virtual EaseData? ease => _currentEase;

    /// <param name="indexByBoosters">The least step, for boosters used; it may lie beyond the last one.</param>
    public virtual void makeEasier(List<EaseData>? eases, int loseStreak, bool allowSimplification, int indexByBoosters) =>
        _ease = getEase(eases, loseStreak, allowSimplification, indexByBoosters);

    /// <inheritdoc cref="makeEasier"/>
    public virtual EaseData? getEase(List<EaseData>? eases, int loseStreak, bool allowSimplification, int indexByBoosters)
    {
        if (eases is not { Count: > 0 }) return null;

        ArrayUtils.sortArray(eases, new EaseDataRSorter());
        var index = eases.FindLastIndex(step => step.r <= loseStreak);
        if (allowSimplification && index < indexByBoosters) index = indexByBoosters;
        return _currentEase = index < 0 ? null
            : index < eases.Count ? eases[index]
            : beyond(eases[^1], index);
    }

    /// <summary>The index of the step that follows the current one.</summary>
    public virtual int getIndexByBooster(List<EaseData>? eases)
    {
        if (eases is not { Count: > 0 } || _currentEase == null) return 0;

        ArrayUtils.sortArray(eases, new EaseDataRSorter());
        var index = eases.IndexOf(_currentEase);
        return index < 0 ? eases.Count : index + 1;
    }

    /// <summary>Whether new stones still avoid matches with their neighbours; later the favoured colours help.</summary>
    public virtual bool needCreateUnique() => _ease == null || _counter.getValue(LevelCounter.MOVE_COUNT) + 1 < _ease.sm;

    /// <summary>Changes the weights of two colours, those that the step names or others by chance.</summary>
    public virtual void addPercentsEase()
    {
        if (_ease == null || _addedPercent || needCreateUnique()) return;

        var regulars = getStoneItemsList(true, true).FindAll(REGULARS.check);
        var favoured = new List<StoneGeneratorItem>();
        var open = 0;
        if (!addType(_ease.t1, regulars, favoured)) open++;
        if (!addType(_ease.t2, regulars, favoured)) open++;
        ArrayUtils.fillRandomVec(regulars, favoured, open, _random);

        for (var i = 0; i < favoured.Count; i++)
        {
            var config = favoured[i].config;
            config.percent = (int)((i == 0 ? _ease.c1 : _ease.c2) / 100.0 * config.percent);
        }
        _addedPercent = true;
    }

    /// <summary>Moves the first rule for a kind from one list to the other; false when there is none.</summary>
    public static bool addType(string? easeType, List<StoneGeneratorItem> regulars, List<StoneGeneratorItem> stones)
    {
        if (easeType is null or EaseData.ANY_TYPE) return false;
        var kind = StoneType.getStoneType(easeType);
        if (kind == StoneType.EMPTY || regulars.Find(item => item.config.stoneType == kind) is not { } found) return false;

        regulars.Remove(found);
        stones.Add(found);
        return true;
    }

    static EaseData beyond(EaseData last, int index) =>
        new(last.key, index + 1, last.c1 + EXTRA_EASE, last.c2 + EXTRA_EASE, last.t1, last.t2, last.sm);
}
