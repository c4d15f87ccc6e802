using System.Globalization;
using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game;
using pellatrove.graphics.tweens;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.sound;
using pellatrove.ui.accrualsEffect;
using pellatrove.ui.field;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.effects;

/// <summary>
/// Climbing stones leave the board through their exits. Those that take moves away fetch them at the counter first, for which
/// the board waits.
/// </summary>
public class EffectClimbFlyExplosion : StoneEffectBase
{
    /// <summary>Pixels beyond the edge of the screen.</summary>
    const float AWAY = 60;

    /// <summary>No stone takes longer, in seconds.</summary>
    const float LONGEST = 4;

    /// <summary>Seconds in which the counter swells, or shrinks, and in which the lost moves and the stone go away.</summary>
    const float PULSE = 0.3f, RISE = 0.7f, ESCAPE = 1.4f;

    /// <summary>Seconds from the flash at the counter to the stone's arrival, and from there until the moves are lost.</summary>
    const float FLASH = 0.2f;

    const uint LOSS = 0xFF5252;

    [Injected] protected IGameFieldUI _ui;

    protected Showing _showing;

    /// <summary>The moves that the counter shows, and its colour.</summary>
    protected int _count;
    protected uint _color;

    public override void preprocessing()
    {
        var (explode, explosions) = (_explode, _explosion.explosions);
        _showing = new Showing(this, "A climbing stone that leaves", () =>
        {
            explode(explosions);
            _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MOVES_COUNT));
        });
        if (_ui.movesPanel.txtMoves is not { } moves) return;

        int.TryParse(moves.text, CultureInfo.InvariantCulture, out _count);
        _color = moves.color;
    }

    public override void updateChild(Explosion child, int index)
    {
        var stone = child.stone;
        // Others are only hit because they lie beside.
        if (!stone.silentExplode) return;

        child.effect = ExplosionEffect.INVISIBLE;
        var look = _stoneAssets.getName(stone.stoneType, StoneEffect.CLIMB, 1) + "_fly";
        var up = Direction.invert(gameField.getCell(child.posX, child.posY)!.fallDirection)!;
        var seconds = showClimbExplosion(gameField.getCell(child.posX, child.posY)!, stone);
        _showing.play(seconds + LONGEST, ended => Delayed.call3(seconds, leave, (stone, up), look, ended));
    }

    /// <summary>The last flight hands on.</summary>
    public override void applyExplode() => _showing.begun();

    /// <summary>The first stone at a marked exit takes the mark with it.</summary>
    /// <returns>How long that is seen, in seconds.</returns>
    public virtual float showClimbExplosion(GameCell cell, GameStone stone)
    {
        if (cell.getClimb() is not { showExplosion: true } exit) return 0;

        exit.showExplosion = false;
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_CELLS, new List<GameCell> { cell }));
        return showExplosion(cell.posX, cell.posY, climdDestroyAssetId(stone), (float)cell.fallDirection.rotation);
    }

    public virtual string climdDestroyAssetId(GameStone stone) => $"{stone.stoneType.name}_{StoneAssets.CLIMB_OUT_DESTROY}";

    void leave((GameStone stone, Direction up) who, string look, Action onGone)
    {
        var (stone, up) = who;
        _stoneLayer.removeWrapper(stone, destroyWrapper: true);
        var from = _grid.getPoint(stone.posX, stone.posY);
        if (stone.penalti == 0)
        {
            var screen = _grid.localToGlobal(from);
            var to = new Point(from.x + up.x * (screen.x + AWAY), from.y + up.y * (screen.y + AWAY));
            showTweenedClip(from, to, look, null, new TweenClimb());
            onGone();
            return;
        }
        var target = _ui.movesPanel.getStarTargetPoint();
        var flight = _effectsLayer.createStarTween(
            _grid.localToGlobal(from), target, 1, null, effect: AccrualsEffect.getEffect(look)).totalDuration;
        var counter = ApplicationLayers.getInstance().accrualEffectsLayer.globalToLocal(target);
        Delayed.call1(flight - FLASH, starEffect, counter);
        Delayed.call3(flight + FLASH, takeMoves, stone.penalti, counter, look);
        Delayed.call0(flight + FLASH + RISE, onGone);
    }

    // At the counter

    protected virtual void takeMoves(int penalti, Point counter, string look)
    {
        playSound(Sounds.MOTION_BLOCKER);
        moveEffectTween(counter, look);
        textTween(counter, penalti);
        textPulseTween(penalti);
    }

    void starEffect(Point place) =>
        ApplicationLayers.getInstance().accrualEffectsLayer.addChild(play(StoneAssets.SUPER_GEM_EXPLOSION, place));

    static void moveEffectTween(Point place, string look) => fly(AccrualsEffect.getEffect(look), ESCAPE,
        [place, place.add(new Point(81, -53)), new Point(place.x + 81, -AWAY)], new TweenLiteVars().ease(Power1.easeOut));

    static void textTween(Point place, int penalti) => fly(new ClimbTextEffect(penalti), RISE,
        [place.add(new Point(36, 0)), place.add(new Point(110, 0)), place.add(new Point(130, -20))],
        new TweenLiteVars().prop("alpha", 0.1f).ease(Power2.easeOut));

    /// <summary>Flies something over the panels, and away.</summary>
    static void fly(DisplayObject thing, float seconds, List<Point> way, TweenLiteVars motion)
    {
        (thing.x, thing.y) = (way[0].x, way[0].y);
        ApplicationLayers.getInstance().accrualEffectsLayer.addChild(thing);
        TweenLite.to(new BezierAnimator(thing, way), seconds, motion.prop("progress", 1).onCompleteWParams(AccrualsEffect.putEffect, thing));
    }

    void textPulseTween(int penalti)
    {
        if (_ui.movesPanel is not { txtMoves: { } moves, txtMovesContainer: { } counter }) return;

        _count -= penalti;
        (moves.text, moves.color) = (_count.ToString(CultureInfo.InvariantCulture), LOSS);
        Delayed.killTweensOf(counter);
        counter.scaleX = counter.scaleY = 1;
        TweenLite.to(counter, PULSE, new TweenMaxVars().repeat(1).yoyo(true).prop("scaleX", 1.2f).prop("scaleY", 1.2f)
            .onComplete(() => moves.color = _color));
    }
}
