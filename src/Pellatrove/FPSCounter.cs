namespace pellatrove;

/// <summary>Measures how smoothly the game runs.</summary>
[NotBuiltYet]
public class FPSCounter
{
    static FPSCounter? _instance;

    public static FPSCounter getInstance() => _instance ??= new FPSCounter();

    /// <summary>A won level plays itself out.</summary>
    public virtual bool autoPlay { set { } }

    public virtual void reset() { }
}
