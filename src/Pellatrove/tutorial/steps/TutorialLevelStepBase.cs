namespace pellatrove.tutorial.steps;

/// <summary>A lesson within a level.</summary>
[NotBuiltYet]
public class TutorialLevelStepBase : TutorialStepBase;
