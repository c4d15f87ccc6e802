namespace pellatrove.domain.speak;

/// <summary>A scene of speech at a location.</summary>
[NotBuiltYet]
public class SpeakData
{
    public int location;
}
