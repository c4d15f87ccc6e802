using pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

namespace pellatrove.misc.sort;

/// <summary>Checkers of the move analyser in the order in which they choose.</summary>
public class TypeCombinationCheckerQueueSorter : Sorter<TypeCombinationChecker>
{
    protected override int compare(TypeCombinationChecker a, TypeCombinationChecker b) => a.queueSelect.CompareTo(b.queueSelect);
}
