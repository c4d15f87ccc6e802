using System.Globalization;
using pellatrove.dataSourcesObjs;
using pellatrove.game.generators;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game.stoneGenerators;

/// <summary>The settings of a drop rule, with the decks from which it deals random colours and line bonuses.</summary>
public class StoneGeneratorItemConfig
{
    static readonly StoneTypeSorter stoneTypeSorter = new();
    static readonly StoneEffectSorter stoneEffectSorter = new();

    /// <summary>In place of an effect: the rule drops marked stones.</summary>
    const string MARK = "mark";

    const int DELAYED_LEVEL = 2;

    /// <summary>What the next stone will be; changes when the rule has random colours or effects.</summary>
    public StoneType stoneType;
    public StoneEffect? effect;

    public int level;
    public bool isMark;

    /// <summary>The weight among the other rules.</summary>
    public int percent;

    /// <summary>The rule drops every so many moves instead of by weight.</summary>
    public bool isPeriod;
    public float period;
    public bool isCollectPeriod;
    public bool isGlobalPeriod;

    /// <summary>At least and at most so many on the board, or in the window; 0 for no limit.</summary>
    public int minimum;
    public int onFieldMax;
    public bool minMaxAllField;
    public List<ParsedMinMaxOnCameraDataSource>? minMaxOnCameras;

    /// <summary>So many in the whole level; 0 for no limit.</summary>
    public int count;

    /// <summary>The move from which the rule drops.</summary>
    public int startFall;

    /// <summary>The rule may fill the board on which the level starts.</summary>
    public bool onStart;

    public bool bonusOnly;
    public bool displayArt;

    /// <summary>A limit that all runes of the level share, and the counter that it is compared with.</summary>
    public int globalOnFieldMax;
    public string? globalOnFieldMaxKey;

    public bool isRandomStoneTypes;
    public List<StoneType> randomStoneTypes = [];
    public bool isRandomStoneEffect;
    public List<StoneEffect> randomStoneEffects = [];

    protected readonly RandomGenerator _random;
    protected readonly HashSet<StoneType> _hiddenThumbs = [];

    /// <summary>The colours still to come in this round; the first is the next.</summary>
    protected List<StoneType> _currentRandomStoneTypes = [];

    protected Dictionary<StoneType, List<StoneEffect?>>? _typeAndEffectsPairs;

    public StoneGeneratorItemConfig(ParsedStoneDataSource balanceItem, RandomGenerator random)
    {
        _random = random;
        stoneType = balanceItem.type ?? StoneType.EMPTY;
        effect = balanceItem.effect;
        level = balanceItem.level;
        percent = (int)(balanceItem.percent * 100);
        isPeriod = balanceItem.isPeriod;
        period = balanceItem.period;
        isCollectPeriod = balanceItem.isCollectPeriod;
        isGlobalPeriod = balanceItem.isGlobalPeriod;
        minimum = balanceItem.minimum;
        onFieldMax = balanceItem.onField;
        minMaxAllField = balanceItem.minMaxAllField;
        minMaxOnCameras = balanceItem.minMaxOnCameras;
        count = balanceItem.count;
        startFall = balanceItem.startFall;
        onStart = balanceItem.onStart;
        bonusOnly = balanceItem.bonusStateOnly;
        displayArt = balanceItem.displayArt;

        if (stoneType == StoneType.RANDOM && balanceItem.rndColors != "")
        {
            isRandomStoneTypes = true;
            parseRandomColors(balanceItem.rndColors);
            regenerateCurrentRandomStonesList();
        }
        if (effect == StoneEffect.VIRTUAL_LINE)
        {
            isRandomStoneEffect = true;
            randomStoneEffects = [StoneEffect.HORIZONTAL, StoneEffect.VERTICAL];
            shuffleEffects();
        }
        settleEffect();
    }

    public virtual void setGlobalRuneOnFieldParam(int globalRuneOnField)
    {
        if (globalRuneOnField <= 0 || !stoneType.rune) return;
        globalOnFieldMax = onFieldMax = globalRuneOnField;
        globalOnFieldMaxKey = LevelCounter.RUNE_COUNT_ON_FIELD;
    }

    /// <summary>Names the count of stones that may still come. Rules for the same stones share it.</summary>
    public virtual string getLevelCountAvailableKey()
    {
        // The order in which the effects are left is the one that the next shuffle starts from.
        ArrayUtils.sortArray(randomStoneEffects, stoneEffectSorter);

        var kinds = isRandomStoneTypes ? string.Concat(randomStoneTypes.Select(kind => kind.name + "_")) : stoneType.name;
        var effects = isRandomStoneEffect ? string.Concat(randomStoneEffects.Select(line => "_" + line.name))
            : effect != null ? "_" + effect.name
            : "";
        return "available_" + kinds + effects + (isMark ? "_mark" : "");
    }

    /// <summary>Reads colours such as "red;green,0"; one with a 0 is not shown beside a drop arrow.</summary>
    public virtual void parseRandomColors(string colors)
    {
        foreach (var entry in colors.Split(';'))
        {
            var parts = entry.Split(',');
            var kind = StoneType.getStoneType(parts[0]);
            randomStoneTypes.Add(kind);
            if (parts.Length > 1 && int.TryParse(parts[1], CultureInfo.InvariantCulture, out var shown) && shown == 0)
                _hiddenThumbs.Add(kind);
        }
        ArrayUtils.sortArray(randomStoneTypes, stoneTypeSorter);
    }

    /// <summary>Deals the colours of a new round.</summary>
    public virtual void regenerateCurrentRandomStonesList()
    {
        _currentRandomStoneTypes = [.. randomStoneTypes];
        ArrayUtils.shuffleArray(_currentRandomStoneTypes, _random);
        updateRandomStoneType();
    }

    public virtual void updateRandomStoneType() => stoneType = _currentRandomStoneTypes[0];

    /// <summary>The kind of a new stone; each random colour comes once in every round.</summary>
    public virtual StoneType getStoneTypeForDrop()
    {
        var dropped = stoneType;
        if (!isRandomStoneTypes) return dropped;

        _currentRandomStoneTypes.RemoveAt(0);
        if (_currentRandomStoneTypes.Count == 0) regenerateCurrentRandomStonesList();
        else updateRandomStoneType();
        return dropped;
    }

    /// <summary>The effect of a new stone.</summary>
    public virtual StoneEffect? getStoneEffectForDrop()
    {
        var dropped = effect;
        if (isRandomStoneEffect) shuffleEffects();
        return dropped;
    }

    /// <summary>The random colours that are shown beside a drop arrow; none when the rule has no random colours.</summary>
    public virtual List<StoneType>? getDisplayableThumbStoneTypes() =>
        isRandomStoneTypes ? randomStoneTypes.FindAll(kind => !_hiddenThumbs.Contains(kind)) : null;

    /// <summary>Every kind that the rule can drop, with the effects that it can have.</summary>
    public virtual Dictionary<StoneType, List<StoneEffect?>> getAllPossibleCombinationsOfTypeEffectPair()
    {
        if (_typeAndEffectsPairs != null) return _typeAndEffectsPairs;

        List<StoneEffect?> effects = isRandomStoneEffect ? [.. randomStoneEffects] : [effect];
        IEnumerable<StoneType> kinds = kindOf(effect) is { } single ? [single]
            : isRandomStoneTypes ? randomStoneTypes.Distinct()
            : [stoneType];
        return _typeAndEffectsPairs = kinds.ToDictionary(kind => kind, _ => effects);
    }

    /// <summary>Keeps the decks, if there are any, as they are; the answer puts them back.</summary>
    public Action? keepDecks()
    {
        if (!isRandomStoneTypes && !isRandomStoneEffect) return null;

        var (nextKind, nextEffect) = (stoneType, effect);
        List<StoneType> kinds = [.. _currentRandomStoneTypes];
        List<StoneEffect> effects = [.. randomStoneEffects];
        return () => (stoneType, effect, _currentRandomStoneTypes, randomStoneEffects) = (nextKind, nextEffect, kinds, effects);
    }

    void shuffleEffects()
    {
        ArrayUtils.shuffleArray(randomStoneEffects, _random);
        effect = randomStoneEffects[0];
    }

    /// <summary>What the level data writes as an effect may be a mark, call for a level, or follow from the kind.</summary>
    void settleEffect()
    {
        if (effect?.name == MARK)
        {
            isMark = true;
            effect = null;
        }
        else if (StoneEffect.isDelayed(effect))
            level = DELAYED_LEVEL;

        if (stoneType == StoneType.SUPER) effect = StoneEffect.SUPER;
        else if (stoneType == StoneType.SWIPE) effect = StoneEffect.SWIPE;
        else if (stoneType == StoneType.ICE_CREAM) effect = StoneEffect.ICE_CREAM;
    }

    /// <summary>The kind as which every stone with this effect counts, whatever its colour.</summary>
    static StoneType? kindOf(StoneEffect? effect)
    {
        if (effect == StoneEffect.SUPER) return StoneType.SUPER;
        if (effect == StoneEffect.SWIPE) return StoneType.SWIPE;
        return effect == StoneEffect.ICE_CREAM ? StoneType.ICE_CREAM : null;
    }
}
