namespace pellatrove.game;

/// <summary>What the board is doing: the player plays, or a won level plays itself out.</summary>
public interface IFieldWrapperState
{
    string name { get; }
    void start();
    void stop();
}
