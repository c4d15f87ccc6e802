using pellatrove.game.requirements;
using pellatrove.game.selector;

namespace pellatrove.game.fuuu.checkers;

/// <summary>Runes, by the stones that lie below them.</summary>
public class FuuuRune(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 10)
{
    const int TOO_MUCH = 999;

    public override int count
    {
        get
        {
            var runes = _field.selectStones(StoneSelector.RUNE, SelectType.ALL_FIELD);
            return runes.Count < countByRequirements ? TOO_MUCH : runes.Where(isWanted).Sum(stonesBelow);
        }
    }

    bool isWanted(GameStone rune) => _requirements.Exists(goal => goal.getStone() == rune.stoneType.name);

    int stonesBelow(GameStone rune) => _field.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD,
        new Area(rune.posX, rune.posY + 1, rune.posX + 1, _field.height)).Count;
}
