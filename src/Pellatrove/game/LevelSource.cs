using pellatrove.dataSourcesObjs;

namespace pellatrove.game;

/// <summary>The cells and sizes of a level, from which its board is set up.</summary>
public class LevelSource(DataSources source)
{
    public List<FieldCellDataSource> src { get; } = source.levelData ?? [];
    public int width { get; } = source.levelSize.width;
    public int height { get; } = source.levelSize.height;
    public int activeWidth { get; } = source.levelSize.activeWidth;
    public int activeHeight { get; } = source.levelSize.activeHeight;

    /// <summary>Whether the hand that opens a level frees this stone, or else the cell's own.</summary>
    public virtual bool checkIfStoneIsCatsHandTarget(GameCell? cell, GameStone? stone)
    {
        stone ??= cell?.stone;
        if (cell == null || stone == null)
            return false;
        return cell.hasIce() || cell.hasInk() || cell.isClinch
            || stone.stoneType.hinders.HasFlag(Hindered.HAND) || stone.effect == StoneEffect.MILK_2
            || stone.mark || stone.getBlockersLevel() > 0;
    }
}
