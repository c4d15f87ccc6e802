using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>Which class draws which kind of stone. Each variant of the game has its own.</summary>
public abstract class StoneViewClassMap
{
    public abstract Dictionary<StoneType, Type> classMap { get; }

    /// <summary>The same for the cells on the way of travelling stones, by the cell's type of motion.</summary>
    public abstract Dictionary<int, Type> classMotionMap { get; }
}
