namespace pellatrove.ui.field;

/// <summary>Shows how many moves are left.</summary>
[NotBuiltYet]
public interface IMovesPanel
{
    void updateMovesCount();
}
