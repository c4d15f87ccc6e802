namespace pellatrove.game;

/// <summary>One granted score, to be shown at its stone.</summary>
[NotBuiltYet]
public class Score;
