using pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

namespace pellatrove.misc.sort;

/// <summary>Checkers of the move analyser by ascending weight.</summary>
public class TypeCombinationCheckerWeightSorter : Sorter<TypeCombinationChecker>
{
    protected override int compare(TypeCombinationChecker a, TypeCombinationChecker b) => a.weight.CompareTo(b.weight);
}
