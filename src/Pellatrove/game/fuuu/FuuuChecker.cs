namespace pellatrove.game.fuuu;

/// <summary>Tells whether a lost level was nearly won.</summary>
[NotBuiltYet]
public class FuuuChecker;
