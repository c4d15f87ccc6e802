namespace pellatrove.game;

/// <summary>Points for one thing, to be shown at its stone.</summary>
public class Score(int value, ScoreType scoreType)
{
    public int value { get; set; } = value;
    public ScoreType scoreType { get; set; } = scoreType;
}
