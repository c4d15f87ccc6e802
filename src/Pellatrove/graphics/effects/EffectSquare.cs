using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.graphics.tweens;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A square sends itself to the stones that it has chosen, perhaps with another bonus.</summary>
public class EffectSquare : StoneEffectBase
{
    public override void preprocessing() => showExplosionFromExplosion(StoneAssets.SUPER_STONES_EFFECT);

    /// <summary>A bonus that was sent along goes off when the square has arrived.</summary>
    public override void updateChild(Explosion child, int index)
    {
        if (child.stone.destroyFromSquare)
            child.addDelaySec(showExplosionClip(
                child.posX, child.posY, clipName(child), completeCallback(child), new TweenSquare(0.8f)));
        else if (child.stone.duplicate) child.addDelaySec(CurvedThrow.DURATION);
    }

    /// <summary>The picture of the square, with what it carries to a stone.</summary>
    public virtual string clipName(Explosion child)
    {
        var square = _explosion.stone;
        return _stoneAssets.getName(square.stoneType, carried(child), square.getLevel());
    }

    StoneEffect carried(Explosion child)
    {
        if (_explosion.subType == RequirementSubtype.BOMB_SQUARE) return StoneEffect.SQUARE_BOMB;
        if (_explosion.subType != RequirementSubtype.LINE_SQUARE) return StoneEffect.SQUARE;

        var line = findDuplicate(child.posX, child.posY)?.stone ?? child.stone;
        return StoneEffect.isHorizontal(line.effect) ? StoneEffect.SQUARE_HORIZONTAL : StoneEffect.SQUARE_VERTICAL;
    }

    /// <summary>The bonus that goes to a cell, if any.</summary>
    public virtual Explosion? findDuplicate(int posX, int posY) =>
        _explosion.explosions.Find(child => child.stone.duplicate && child.posX == posX && child.posY == posY);

    public virtual Action completeCallback(Explosion child) => () => showHit(child);

    public override void postprocessing() => playSound(Sounds.SUPER_STONE);
}
