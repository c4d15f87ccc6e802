using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>Sand covers a stone.</summary>
public class SandCreateEffect : EffectUpdateCell
{
    /// <summary>In seconds.</summary>
    const float COVERED = 0.35f;

    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        if (gameField.getStone(pX, pY) is { } stone && _stoneLayer.findOrCreate(stone) is { } wrapper)
        {
            wrapper.playCreateAnimation(StoneBlockerGfx.STONE_BLOCKER_SAND);
            // The stone is seen until the sand has covered it.
            Delayed.call0(COVERED, wrapper.updateGfxVisible);
        }
        playSound(Sounds.SAND);
        update(pX, pY);
    }
}

/// <summary>Sand is blown off a stone.</summary>
public class SandEffect : PrepeareEffectBase
{
    public override void show(Explosion explosion, PrepareEffectData prepareData)
    {
        playSound(Sounds.SAND);
        if (gameField.getCell(explosion.posX, explosion.posY) is { cellColor: not null } cell) _grid.updateCellGraphics(cell);
        getStoneWrapper(explosion.stone)?.blockerExplode(StoneBlockerGfx.STONE_BLOCKER_SAND);
        if (!prepareData.hide)
            explosion.addPrepeareDelay(showExplosion(explosion.posX, explosion.posY, $"{StoneAssets.SAND_EXPLOSION}{prepareData.level}"));
    }
}
