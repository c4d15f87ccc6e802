namespace pellatrove.game.controllers;

/// <summary>The goals of the current level.</summary>
[NotBuiltYet]
public class LevelCompleteController
{
    /// <summary>"won", "lost", "boss_won", or another text while play goes on.</summary>
    public virtual string getStatus() => "";

    public virtual void resetCheckers()
    {
    }
}
