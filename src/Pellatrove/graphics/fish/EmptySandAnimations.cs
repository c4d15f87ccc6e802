namespace pellatrove.graphics.fish;

/// <summary>For games whose sand stand still.</summary>
public class EmptySandAnimations : SandAnimations;
