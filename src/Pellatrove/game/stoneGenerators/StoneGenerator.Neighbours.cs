using pellatrove.game.selector;

namespace pellatrove.game.stoneGenerators;

/// <summary>Keeping new stones from matching with their neighbours.</summary>
public partial class StoneGenerator
{
    protected static readonly IStoneSelector _canMatchSelector = StoneSelector.CAN_MATCH;

    /// <summary>Used again for every look at the board, as are the lists.</summary>
    protected readonly Area _area = new(0, 0, 1, 1);
    protected readonly List<GameStone> _filterByTypeTempArray = [];

    /// <summary>Squares count as matches.</summary>
    public virtual bool checkSquareNeighbours => false;

    /// <summary>The rules whose stones would not match at a place.</summary>
    /// <param name="isUnique">Nor may they be of the kind of a stone around it, as long as that leaves a rule.</param>
    public virtual List<StoneGeneratorItem> filterStoneTypesByNeighbours(int posX, int posY,
        List<StoneGeneratorItem> stoneTypes, bool isUnique)
    {
        if (isUnique)
        {
            _area.setTo(posX - 1, posY - 1, posX + 2, posY + 2);
            var unique = without(stoneTypes, getFilterTypeByArea(_area, 1, posX, posY));
            if (unique.Count > 0) return unique;
        }
        return without(stoneTypes, findMatching(posX, posY));
    }

    /// <summary>The kinds of which an area has that many stones or more, one cell left out.</summary>
    public virtual List<StoneGeneratorFilterType> getFilterTypeByArea(Area area, int minCount, int skipX, int skipY)
    {
        var found = new List<StoneGeneratorFilterType>();
        var stones = _filterByTypeTempArray;
        stones.Clear();
        _field.selectStones(_canMatchSelector, SelectType.ALL_FIELD, area, stones);
        stones.RemoveAll(stone => stone.posX == skipX && stone.posY == skipY);
        for (var i = 0; i < stones.Count; i++)
        {
            var stone = stones[i];
            if (countLike(stone, i) == minCount) found.Add(new StoneGeneratorFilterType(stone.stoneType, stone.level));
        }
        return found;
    }

    /// <summary>The rules for stones with an effect, marked or not.</summary>
    public virtual List<StoneGeneratorItem> filterStonesByStoneEffect(List<StoneGeneratorItem> stoneTypes,
        StoneEffect? effect, bool isMark) =>
        stoneTypes.FindAll(item => item.config.effect == effect && item.config.isMark == isMark);

    /// <summary>The kinds that would make a line or a square at a place. A short look that finds one spares others.</summary>
    List<StoneGeneratorFilterType> findMatching(int x, int y)
    {
        var found = new List<StoneGeneratorFilterType>();
        var row = look(x - 1, y, x + 2, y + 1);
        var column = look(x, y - 1, x + 1, y + 2);
        var left = row || look(x - 2, y, x, y + 1);
        var right = row || look(x + 1, y, x + 3, y + 1);
        var up = column || look(x, y - 2, x + 1, y);
        var down = column || look(x, y + 1, x + 1, y + 3);
        if (!checkSquareNeighbours) return found;

        if (!up && !left) look(x - 1, y - 1, x + 1, y + 1);
        if (!up && !right) look(x, y - 1, x + 2, y + 1);
        if (!down && !left) look(x - 1, y, x + 1, y + 2);
        if (!down && !right) look(x, y, x + 2, y + 2);
        return found;

        bool look(int fromX, int fromY, int toX, int toY)
        {
            _area.setTo(fromX, fromY, toX, toY);
            var kinds = getFilterTypeByArea(_area, 2, x, y);
            found.AddRange(kinds);
            return kinds.Count > 0;
        }
    }

    /// <summary>The stones of the list up to an index that match with a stone, itself included.</summary>
    int countLike(GameStone stone, int lastIndex)
    {
        var kind = stone.stoneType;
        var number = 0;
        for (var i = 0; i <= lastIndex; i++)
        {
            var other = _filterByTypeTempArray[i];
            if (other.stoneType == kind && (kind.regular || other.level == stone.level)) number++;
        }
        return number;
    }

    static List<StoneGeneratorItem> without(List<StoneGeneratorItem> items, List<StoneGeneratorFilterType> forbidden) =>
        items.FindAll(item => !forbidden.Exists(kind => kind.check(item.config)));
}
