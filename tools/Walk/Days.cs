namespace Walk;

/// <summary>The clock on the player's wall. It goes as fast as the game, and hours pass while the player is away.</summary>
sealed class Days(DateTimeOffset now) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => now;

    public void Pass(double seconds) => now = now.AddSeconds(seconds);
}
