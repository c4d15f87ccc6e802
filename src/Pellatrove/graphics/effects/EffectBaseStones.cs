using corvant;
using corvant.data;
using pellatrove.game;
using pellatrove.graphics.tweens;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A blast that spreads from its stone, in the colour of this stone.</summary>
/// <param name="delayCell">Seconds that it takes from one cell to the next.</param>
public abstract class EffectBaseStones(double delayCell = EffectBaseStones.DELAY_FACTOR) : StoneEffectBase(delayCell)
{
    public const double DELAY_FACTOR = 0.1;

    protected const string LINE_SOUND = Sounds.LINE_STONE;
    protected const string BOMB_SOUND = Sounds.BOMB_STONE;

    const float RIGHT = 0, DOWN = MathF.PI / 2, LEFT = MathF.PI, UP = 3 * MathF.PI / 2;
    const float DIAGONAL = MathF.PI / 4;

    /// <summary>Seconds of each jump of a shaken board.</summary>
    const float JUMP = 0.05f;

    /// <summary>Where each jump ends, below the place of rest.</summary>
    static readonly float[] JUMPS = [-1, 0.8f, -0.5f, 0.25f, 0];

    /// <summary>The colour; none for a stone without a look.</summary>
    public virtual StoneType? stoneType => _explosion.stone.stoneType switch
    {
        var kind when kind == StoneType.EMPTY => null,
        { regular: true } kind => kind,
        _ => StoneType.BLUE,
    };

    public override void updateChild(Explosion child, int index) =>
        child.addDelaySec((float)(delayCell * _explosion.getDistance(child)));

    /// <summary>Shoots along a row, from the column of the stone.</summary>
    public virtual void createHorizontal(int posY) => shoot(_explosion.posX, posY, RIGHT, LEFT);

    /// <summary>Shoots along a column, from the row of the stone.</summary>
    public virtual void createVertical(int posX) => shoot(posX, _explosion.posY, DOWN, UP);

    public virtual void createDiagonal() => shoot(_explosion.posX, _explosion.posY,
        RIGHT + DIAGONAL, DOWN + DIAGONAL, LEFT + DIAGONAL, UP + DIAGONAL);

    void shoot(int posX, int posY, params ReadOnlySpan<float> directions)
    {
        if (!_grid.inRange(posX, posY) || stoneType is not { } kind) return;

        var (assetId, place) = (_stoneAssets.color(StoneAssets.LINE_EXPLOSION, kind), _grid.getPoint(posX, posY));
        foreach (var direction in directions)
            _effectsLayer.beams.shoot(play(assetId, place, direction), _stoneEffects, _grid.getFieldRect());
    }

    /// <summary>Bursts over the stone.</summary>
    protected void burst(string assetId)
    {
        if (stoneType is { } kind) showExplosion(_explosion.posX, _explosion.posY, _stoneAssets.color(assetId, kind));
    }

    /// <summary>Lets the bomb itself burst. One that was only brought to the stone comes into sight by this.</summary>
    protected void burstBomb(TweenBurst burst)
    {
        if (stoneType is not { } kind) return;

        var isSeen = _explosion.look?.EndsWith("bomb", StringComparison.Ordinal) == true;
        burstLook(_explosion, isSeen ? _explosion.look! : _stoneAssets.getName(kind, StoneEffect.BOMB, 2), burst);
    }

    /// <summary>Lets all stones feel a blast.</summary>
    /// <param name="delay">Seconds until then.</param>
    /// <param name="height">Of the first jump, in pixels of the board.</param>
    protected void shake(float delay, float height)
    {
        for (var i = 0; i < JUMPS.Length; i++)
        {
            // The cells stay where the stones belong, also under a moved window.
            var jump = new TweenLiteVars().prop("y", _grid.y + JUMPS[i] * height).delay(delay + i * JUMP);
            TweenLite.to(_stoneLayer.mainLayer, JUMP, jump);
        }
    }
}
