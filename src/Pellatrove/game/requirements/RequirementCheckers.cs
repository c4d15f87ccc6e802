/*
 * Builds the goal checkers of a level and hands them out by goal type. Once `_inject` is filled
 * in, `init` creates the checkers, and `createCheckersMap` indexes them by `requirementType`,
 * which must differ between them or the map cannot be built. Each map is a new dictionary over the
 * same checker objects, so what a checker remembers for a move is shared between maps.
 */
using injection;
using pellatrove.game.requirements.checkers;

namespace pellatrove.game.requirements;

/// <summary>The checkers of a level, one for each type of goals.</summary>
public class RequirementCheckers
{
    [Injected] protected IInjector _inject;

    /// <summary>
    /// Empty until `init` has run; a map made before that has no entries.
    /// </summary>
    protected List<IRequirementChecker> _default = [];

    [AfterInjection]
    public virtual void init() => _default =
    [
        create<PosterChecker>(),
        create<MoveChecker>(),
        create<IceChecker>(),
        create<ScoreChecker>(),
        create<RuneChecker>(),
        create<RuneAreaChecker>(),
        create<MarkChecker>(),
        create<WaterChecker>(),
        create<StoneChecker>(),
        create<BonusChecker>(),
        create<FlowerChecker>(),
        create<ColumnChecker>(),
        create<BonusBonusChecker>(),
        create<MilkChecker>(),
        create<FishChecker>(),
        create<BlockerChecker>(),
        create<BossChecker>(),
        create<BossAIChecker>(),
        create<CellColorChecker>(),
        create<PuddleChecker>(),
        create<InkElementChecker>(),
        create<MotionSubChecker>(),
        create<MotionInPortalChecker>(),
        create<MotionAreaChecker>(),
    ];

    /// <summary>The checkers by the types that they serve.</summary>
    public virtual Dictionary<string, IRequirementChecker> createCheckersMap() =>
        _default.ToDictionary(static checker => checker.requirementType);

    /// <summary>
    /// Goes through the injector because checkers such as `AreaChecker` have injected fields.
    /// </summary>
    T create<T>() where T : IRequirementChecker => _inject.instantiateUnmapped<T>();
}
