using injection;

namespace pellatrove.game.controllers;

/// <summary>Glass stones, which leave a puddle in their cell when they break.</summary>
public class GlassController
{
    [Injected] protected GameField _field;

    /// <summary>Makes the puddle if the explosion is the stone's last hit.</summary>
    public virtual void updatePuddle(Explosion explosion, bool isChild)
    {
        var stone = explosion.stone;
        if (stone.getStoneType() != StoneType.GLASS || stone.explodeIteration != stone.getTotalLevel()) return;

        if (isChild) explosion.effect = ExplosionEffect.GLASS;
        var cell = _field.getCell(explosion.posX, explosion.posY)!;
        cell.puddleLevel = 1;
        cell.addAddedEffect(AddedCellEffect.PUDLE);
        explosion.addSubEffect(ConcreteEffect.PUDDLE_CREATE, 1);
    }
}
