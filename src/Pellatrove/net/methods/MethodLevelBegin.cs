namespace pellatrove.net.methods;

/// <summary>Begins a level, which may cost a life.</summary>
/// <param name="addLevel">Opens the level if the player hasn't come so far.</param>
/// <param name="sendLevel">Asks for the text of the level.</param>
[NotBuiltYet]
public class MethodLevelBegin(int lv, int testAB, bool addLevel, bool sendLevel) : Method("level.begin")
{
    public int lv { get; } = lv;
    public int testAB { get; } = testAB;
    public bool addLevel { get; } = addLevel;
    public bool sendLevel { get; } = sendLevel;
}
