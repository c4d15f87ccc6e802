namespace pellatrove.domain;

/// <summary>One step of difficulty of the stone generator.</summary>
[NotBuiltYet]
public class EaseData
{
    public int r;
}
