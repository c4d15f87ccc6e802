namespace quorlin;

/// <summary>Anything that the juggler moves on, frame by frame.</summary>
public interface IAnimatable
{
    /// <param name="time">Seconds since the last frame, at the game's speed.</param>
    void advanceTime(float time);
}
