namespace pellatrove.game.hero;

/// <summary>What the characters beside the board can do.</summary>
[NotBuiltYet]
public static class HeroState
{
    public static readonly StateDescription SUCCESSFUL_MOVE = new();
    public static readonly StateDescription PLAYER_LOSE = new();
    public static readonly StateDescription LAST_5_MOVES = new();
}
