using injection;
using pellatrove.game;
using pellatrove.graphics.layers;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A column is hit. Its layer shows the damage.</summary>
public class EffectColumnDamage : ConcreteEffectBase
{
    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction) => playSound(Sounds.BREAK_WOOD);
}

/// <summary>A column falls.</summary>
public class EffectColumnDestroy : ConcreteEffectBase
{
    [Injected] protected ColumnLayer _columnLayer;

    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        if (gameField.getCell(pX, pY) is not { columnData: { } column } cell) return;

        _effectsLayer.updateCounters();
        for (var i = 0; i < column.area.Count; i++)
        {
            var place = column.area[i];
            var piece = play(ColumnLayer.getPartId(column, i) + "_remove", _grid.getPoint(place.x, place.y));
            piece.scaleX = ColumnLayer.getScale(column);
            _cellEffects.addView(cell, piece, movable: false);
            _columnLayer.removeView(place.x, place.y);
        }
        forget(explosion);
        playSound(Sounds.BREAK_STONE);
    }

    /// <summary>The stones under it have become empty places, of which nothing is seen.</summary>
    void forget(Explosion? explosion)
    {
        if (explosion == null) return;
        if (explosion.stone.stoneType == StoneType.EMPTY) _stoneLayer.removeWrapper(explosion.stone, destroyWrapper: true);
        explosion.explosions.ForEach(forget);
    }
}
