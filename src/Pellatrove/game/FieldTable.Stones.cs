using dorrel.console;
using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game;

/// <summary>Single cells and stones.</summary>
public partial class FieldTable
{
    /// <summary>The cell of a place, holes included; none off the table.</summary>
    public GameCell? getCell(int posX, int posY) => _cells.getItem(posX, posY);

    /// <summary>Stores a cell and answers the one that it replaces.</summary>
    public virtual GameCell? putCell(int posX, int posY, GameCell cell) => _cells.putItem(posX, posY, cell);

    public virtual GameCell?[] getRow(int posY) => _cells.getRow(posY);

    /// <summary>The stone of a place; a hole has none.</summary>
    public GameStone? getStone(int posX, int posY) =>
        _cells.getItem(posX, posY) is { isNull: false } cell ? cell.getStone() : null;

    /// <summary>Puts a stone, whose own position stays as it is, and answers the one before it. A hole takes none.</summary>
    public virtual GameStone? putStone(int posX, int posY, GameStone? stone) =>
        _cells.getItem(posX, posY) is { isNull: false } cell ? cell.putStone(stone) : null;

    /// <summary>Exchanges two stones with their positions.</summary>
    public virtual void swapStones(GameStone one, GameStone two)
    {
        var cellOfOne = getCell(one.posX, one.posY);
        var cellOfTwo = getCell(two.posX, two.posY);
        swapStonePositions(one, two);
        cellOfOne?.putStone(two);
        cellOfTwo?.putStone(one);
    }

    /// <summary>Exchanges the positions that two stones know; the cells keep their stones.</summary>
    public virtual void swapStonePositions(GameStone one, GameStone two)
    {
        var (x, y) = (one.posX, one.posY);
        one.setPosition(two.posX, two.posY);
        two.setPosition(x, y);
    }

    /// <summary>Changes the position that a stone knows; the cells stay as they are.</summary>
    public void stoneSetPosition(GameStone stone, int posX, int posY) => stone.setPosition(posX, posY);

    /// <summary>The level of a stone of this look: a colour has 1, or 2 when its blast comes in two steps.</summary>
    public virtual int getLevel(StoneType stoneType, StoneEffect? effect, int level)
    {
        if (!stoneType.regular) return level;
        return StoneEffect.isDelayed(effect) ? 2 : 1;
    }

    /// <summary>The hit that an exploding stone deals to the cell under it, which its coverings may hold off.</summary>
    public virtual ConcreteEffect? explodeCell(int posX, int posY, GameStone? stone)
    {
        var cell = getCell(posX, posY)!;
        if (stone == null || cell.isNull || stone.duplicate) return null;
        return stone.getBlockersLevel() < stone.explodeIteration ? cell.explode() : null;
    }

    /// <summary>Deals the looks of the stones out among them anew.</summary>
    public void shuffle(List<GameStone> stones)
    {
        var looks = stones.ConvertAll(stone =>
            new GameStoneShuffleData(stone.getStoneType(), stone.effect, stone.mark, stone.getLevel()));
        ArrayUtils.randomSort(looks, _random);

        var remaining = stones.ToList();
        foreach (var look in looks)
        {
            var index = remaining.FindIndex(stone => takesLook(stone, look));
            if (index >= 0) remaining.RemoveAt(index);
        }
    }

    bool takesLook(GameStone stone, GameStoneShuffleData look)
    {
        if (!stone.availableShuffle(look))
        {
            Cc.warn("NOT shuffle");
            return false;
        }
        stone.stoneType = look.stoneType;
        stone.effect = look.effect;
        stone.mark = look.mark;
        stone.setLevel(getLevel(stone.getStoneType(), stone.effect, look.level));
        return true;
    }
}
