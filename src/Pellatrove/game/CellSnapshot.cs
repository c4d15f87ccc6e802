namespace pellatrove.game;

/// <summary>A cell's ice, ink and clinch at one moment, and those of its stone, to undo a passing change.</summary>
public class CellSnapshot(GameCell cell, string? reasonName)
{
    readonly StoneSnapshot? _stoneSnapshot = cell.stone is { } stone ? new StoneSnapshot(stone, reasonName) : null;
    readonly int _clinchId = cell.clinchId;

    public string? reasonName { get; } = reasonName;
    public int iceLevel { get; } = cell.iceLevel;
    public int inkLevel { get; } = cell.inkLevel;

    /// <summary>Writes the state onto a cell, which need not be the one that it was taken from.</summary>
    public virtual void applyToCell(GameCell? cell, bool applyToStoneToo = true)
    {
        if (cell == null)
            return;
        cell.iceLevel = iceLevel;
        cell.setClinch(_clinchId);
        cell.inkLevel = inkLevel;
        if (applyToStoneToo)
            _stoneSnapshot?.applyToStone(cell.stone);
    }
}
