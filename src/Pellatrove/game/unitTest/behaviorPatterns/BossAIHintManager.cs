namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>Searches for the opponent's next move.</summary>
[NotBuiltYet]
public class BossAIHintManager : HintsManager;
