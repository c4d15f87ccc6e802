using injection;
using pellatrove.game.selector;

namespace pellatrove.game.controllers;

/// <summary>Runes, which no blast destroys: they fall down to an exit and leave the board there.</summary>
public class RuneController
{
    [Injected] protected GameField _field;
    [Injected] protected LevelCounter _counter;

    /// <summary>Opens the exits for the runes that stand free on one, and answers a combination for each.</summary>
    public virtual List<Combination> haveCompletedRunes()
    {
        var runes = _field.selectStones(StoneSelector.RUNE_COMPLETE, SelectType.ALL_FIELD);
        if (runes.Count == 0) return [];

        _counter.setCounterValue(LevelCounter.RUNE_ESCAPE_MOVE, _counter.getValue(LevelCounter.MOVE_COUNT));
        _counter.decrementCounterValue(LevelCounter.RUNE_COUNT_ON_FIELD, runes.Count);
        return runes.ConvertAll(escape);
    }

    Combination escape(GameStone rune)
    {
        rune.setEscaped(_field.getCell(rune.posX, rune.posY)!.fallDirection);
        return new Combination(rune, horizontal: [], effect: ExplosionEffect.RUNE);
    }
}
