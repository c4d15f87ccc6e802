using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.assets;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.graphics.layers;
using pellatrove.graphics.tweens;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.effects;

/// <summary>A ball of ice cream rolls over the board, and takes the stones on its way along.</summary>
public abstract class EffectIceCreamBase() : EffectBaseStones(DELAY_FACTOR)
{
    public new const double DELAY_FACTOR = 0.18;

    /// <summary>Seconds until a ball has reached the middle of a cell.</summary>
    protected const float HALF_CELL = 0.09f;

    [Injected] protected FieldWrapper _fieldWrapper;

    protected virtual string asset => StoneAssets.ICE_CREAM_ROLL;

    protected Area area => gameField.activeArea;

    public virtual string getIceCreamRollAsset(Direction direction) => _stoneAssets.direction(asset, direction);

    protected void roll(Direction direction, Point from, Point to, float delay, int layer)
    {
        var ball = EffectsPool.getFromPool(getIceCreamRollAsset(direction), loop: true);
        _effectsLayer.overStoneEffects.addChildAt(ball, layer);
        new TweenRoll(delay).start(ball, from, to, null);
    }

    /// <summary>The middle of the cell that lies so many cells beyond the edge of the window.</summary>
    protected Point beyond(Direction direction, int posX, int posY, int cells)
    {
        if (direction.x != 0) posX = direction == Direction.LEFT ? area.posX - cells : area.boundsX + cells;
        else posY = direction == Direction.TOP ? area.posY - cells : area.boundsY + cells;
        return _grid.getPoint(posX, posY);
    }

    protected void hideIceCream(GameStone? stone)
    {
        if (stone?.stoneType == StoneType.ICE_CREAM) _stoneLayer.getStoneWrapper(stone)?.visible = false;
    }

    /// <summary>Lets a plain stone go without a picture of its own. False for all others.</summary>
    protected bool swallow(Explosion child)
    {
        var stone = child.stone;
        if (!ExploderView.checkNoBlockers(child) || !stone.stoneType.regular || !StoneEffect.isNone(stone.effect)
            || _stoneLayer.getStoneWrapper(stone)?.view?.level != 1) return false;

        child.effect = ExplosionEffect.INVISIBLE;
        return true;
    }
}

/// <summary>The ice cream was swapped with a plain stone: a ball as wide as three cells pushes the stones aside.</summary>
public class EffectIceCreamRoll : EffectIceCreamBase
{
    const float PUSH = 0.27f;

    protected override string asset => StoneAssets.ICE_CREAM_ROLL_SCALE;

    protected Direction direction = Direction.TOP;

    public override void preprocessing() => direction = Direction.getDirection(
        _explosion.mergeStone!.posX - _explosion.posX, _explosion.mergeStone.posY - _explosion.posY) ?? Direction.TOP;

    public override void updateChild(Explosion child, int index)
    {
        var delay = (float)(_explosion.getDistance(child) * delayCell) + HALF_CELL;
        child.addDelaySec(delay);
        if (child.showView) Delayed.call3(MathF.Max(delay - (float)delayCell, 0), moveStone, child, _explosion, direction);
    }

    protected virtual void moveStone(Explosion child, Explosion source, Direction way)
    {
        if (!swallow(child) || _stoneLayer.getStoneWrapper(child.stone) is not { } stone) return;

        var x = way.x != 0 ? way.x : child.posX > source.posX ? -1 : 1;
        var y = way.y != 0 ? way.y : child.posY > source.posY ? -1 : 1;
        TweenLite.to(stone, PUSH, new TweenLiteVars()
            .prop("x", stone.x + x * CellsLayer.CELL_SIZE).prop("y", stone.y + y * CellsLayer.CELL_SIZE).ease(Linear.easeNone));
    }

    public override void postprocessing()
    {
        hideIceCream(_explosion.stone);
        var target = _explosion.mergeStone!;
        roll(direction, _grid.getPoint(_explosion.posX, _explosion.posY), beyond(direction, target.posX, target.posY, 3), 0, 0);
    }
}

/// <summary>The ice cream was swapped with a bonus: a small ball turns the stones on its way into this bonus, and then they go off.</summary>
public class EffectIceCreamRollBonus : EffectIceCreamBase
{
    protected override string asset => StoneAssets.ICE_CREAM_ROLL_SMALL;

    protected Direction _direction = Direction.TOP;
    protected GameStone _secondStone;
    protected Point _startPoint = new(0, 0), _endPoint = new(0, 0);

    public override void preprocessing()
    {
        var (exploding, other) = (_explosion.stone, _explosion.mergeStone ?? _explosion.stone);
        var isIceCream = StoneEffect.isIceCream(exploding.effect);
        var bonus = isIceCream ? other : exploding;
        _secondStone = isIceCream ? exploding : other;
        _direction = Direction.getDirection(bonus.posX - _secondStone.posX, bonus.posY - _secondStone.posY) ?? bonus.lastMove ?? Direction.TOP;
        _startPoint = _grid.getPoint(_secondStone.posX, _secondStone.posY);
        _endPoint = beyond(_direction, bonus.posX, bonus.posY, 1);
    }

    public override void updateChild(Explosion child, int index)
    {
        if (!child.showView) return;

        var passing = (float)(_explosion.getDistance(child) * delayCell) + HALF_CELL;
        if (!ExploderView.checkNoBlockers(child) || !StoneEffect.isRegularBonus(child.stone.effect))
        {
            child.addDelaySec(passing);
            return;
        }
        child.addDelaySec(Point.distance(_startPoint, _endPoint) * TweenRoll.DURATION);
        Delayed.call1(passing, updateStone, child.stone);
    }

    public virtual void updateStone(GameStone stone)
    {
        _stoneLayer.updateStone(stone);
        if (gameField.getCell(stone.posX, stone.posY) is { } cell) _fieldWrapper.updateCell(cell);
    }

    public override void postprocessing()
    {
        hideIceCream(_secondStone);
        roll(_direction, _startPoint, _endPoint, 0, -1);
    }
}

/// <summary>Two ice creams, or one with a super stone: balls roll up over every third column, then to the left over every third row.</summary>
public class EffectIceCreamSuper : EffectIceCreamBase
{
    public const float START_DELAY = 1.5f;

    const float BALL_DELAY = 0.54f;
    const float BALL_DIRECTION_DELAY = 0.95f;
    const int BALL_SIZE = 3;

    [Injected] protected CharacterController character;

    /// <summary>Where the balls start, in cells.</summary>
    protected readonly List<int> _columns = [], _rows = [];

    protected readonly HashSet<(int x, int y)> _firstDamageDict = [];
    protected RigwellAnimationClip? _catClip;

    /// <summary>Seconds until the first ball.</summary>
    public virtual float startEffectDelay => START_DELAY;

    public override void preprocessing()
    {
        place(_columns, area.posX, area.width);
        place(_rows, area.posY, area.height);
        _firstDamageDict.Clear();
        showCommonEffect();
    }

    static void place(List<int> balls, int first, int size)
    {
        balls.Clear();
        for (var cell = first + (size % BALL_SIZE == 1 ? 2 : 1); balls.Count < (size + BALL_SIZE - 1) / BALL_SIZE; cell += BALL_SIZE)
            balls.Add(cell);
    }

    public virtual void showCommonEffect() => Delayed.call0(character.characterOut(), delayedShowCommonEffect);

    public virtual void delayedShowCommonEffect()
    {
        if (AssetManager.common?.createRigwellAnimationClip(StoneAssets.ICECREAM_SUPER_ANIMATION) is not { } clip)
        {
            character.characterIn();
            return;
        }
        var middle = _grid.getPoint(area.posX + area.width / 2, area.posY + area.height / 2);
        (clip.x, clip.y) = (middle.x, middle.y);
        _effectsLayer.overStoneEffects.addChild(_catClip = clip);
        clip.gotoAndPlay(StoneAssets.ICECREAM_SUPER_ANIMATION, null, onCatEffectComplete);
    }

    public virtual void onCatEffectComplete()
    {
        character.characterIn();
        _catClip?.removeFromParent(dispose: true);
        _catClip = null;
    }

    /// <summary>A cell that is hit twice is hit by a ball from below, then by one from the right.</summary>
    public override void updateChild(Explosion child, int index)
    {
        var fromBelow = _firstDamageDict.Add((child.posX, child.posY));
        var delay = startEffectDelay + HALF_CELL + (fromBelow
            ? waitFor(_columns, child.posX, area.boundsY + BALL_SIZE - child.posY)
            : waitFor(_rows, child.posY, area.boundsX + BALL_SIZE - child.posX) + BALL_DIRECTION_DELAY);
        child.addDelaySec(delay);
        if (child.showView) Delayed.call1(MathF.Max(delay - 2 * (float)delayCell, 0), hideStoneExplosion, child);
    }

    /// <param name="line">The column or row of the cell, which the nearest ball hits.</param>
    /// <param name="way">From the start of the ball, in cells.</param>
    float waitFor(List<int> balls, int line, int way)
    {
        var ball = Math.Clamp((int)MathF.Round((line - balls[0]) / (float)BALL_SIZE), 0, balls.Count - 1);
        return (float)(double.Hypot(way, line - balls[ball]) * delayCell) + delayOf(balls, ball);
    }

    /// <summary>The last one starts first.</summary>
    static float delayOf(List<int> balls, int ball) => (balls.Count - 1 - ball) * BALL_DELAY;

    public virtual void hideStoneExplosion(Explosion child) => swallow(child);

    public override void postprocessing()
    {
        for (var i = 0; i < _columns.Count; i++)
            createEffect(_grid.getPoint(_columns[i], area.boundsY + BALL_SIZE), _grid.getPoint(_columns[i], area.posY - BALL_SIZE),
                Direction.TOP, delayOf(_columns, i) + startEffectDelay);
        for (var i = 0; i < _rows.Count; i++)
            createEffect(_grid.getPoint(area.boundsX + BALL_SIZE, _rows[i]), _grid.getPoint(area.posX - BALL_SIZE, _rows[i]),
                Direction.LEFT, delayOf(_rows, i) + BALL_DIRECTION_DELAY + startEffectDelay);
    }

    public virtual void createEffect(Point startPoint, Point endPoint, Direction direction, float delay) =>
        roll(direction, startPoint, endPoint, delay, 0);
}

/// <summary>The lollipop sets an ice cream off.</summary>
public class EffectLollipopIceCream : EffectIceCreamSuper
{
    [Injected] protected BonusLollipopLayer _lollipopLayer;

    protected readonly string _color = StoneType.BLUE.name;
    protected LollipopView _lollipop;

    [AfterInjection]
    void prepare() => _lollipop = new LollipopView(this, _lollipopLayer, _grid);

    /// <summary>All that follows waits for the lollipop.</summary>
    public override float startEffectDelay => 0;

    public override void showCommonEffect()
    {
        _lollipop.rise(_explosion.stone);
        Delayed.call1(EffectLollipop.DELAY_OPEN + EffectLollipop.DELAY_EXPLODE, showExplosionEffect, _explosion.stone);
    }

    public virtual void showExplosionEffect(GameStone stone)
    {
        showEffect(StoneAssets.BOOSTER_LOLLIPOP + _color, _lollipop.getPivot(), 0);
        showExplosionClip(stone.posX, stone.posY, StoneAssets.STONE_SUPER_FLASH + _color, () =>
        {
            DisplayObject? iceCream = _stoneLayer.getStoneWrapper(stone);
            iceCream?.visible = false;
            playSound(Sounds.SUPER_STONE);
        }, new TweenFlash(), pointFrom: _lollipop.getPivot(), layer: 0);
    }

    public override void createEffect(Point startPoint, Point endPoint, Direction direction, float delay) =>
        base.createEffect(startPoint, endPoint, direction, delay + EffectLollipop.WHOLE);

    public override void applyExplode() => applyExplodeAfter(EffectLollipop.WHOLE);
}
