namespace pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

/// <summary>Recognises one kind of move for the move analyser.</summary>
[NotBuiltYet]
public class TypeCombinationChecker
{
    public int queueSelect { get; set; }
    public int weight { get; set; }
}
