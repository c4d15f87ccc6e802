using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.sound;
using Platform;

namespace pellatrove.graphics.effects;

/// <summary>A net tears. Hits that follow each other fast take a level each, but share one animation.</summary>
public class NetEffect : PrepeareEffectBase
{
    /// <summary>Seconds between two animations of the same net.</summary>
    public const double MIN_DELAY = 0.45;

    /// <summary>When the net of a stone was last seen to tear.</summary>
    protected readonly Dictionary<GameStone, double> _stack = [];

    public override void show(Explosion explosion, PrepareEffectData prepareData)
    {
        var now = Clock.SinceStart;
        if (!prepareData.hide && expare(explosion.stone, now))
        {
            if (prepareData.level is 1 or 2)
                explosion.addPrepeareDelay(showExplosion(explosion.posX, explosion.posY, prepareData.level == 1 ? StoneAssets.NET_EXPLOSION_1 : StoneAssets.NET_EXPLOSION_2));
            playSound(Sounds.NET);
            _stack[explosion.stone] = now;
        }
        getStoneWrapper(explosion.stone)?.blockerExplode(StoneBlockerGfx.STONE_BLOCKER_NET);
        updateStack(now);
    }

    /// <summary>Whether the stone may show its net again.</summary>
    public virtual bool expare(GameStone stone, double now) => !_stack.TryGetValue(stone, out var last) || now - last > MIN_DELAY;

    /// <summary>Forgets the stones that may.</summary>
    public virtual void updateStack(double now)
    {
        foreach (var stone in _stack.Keys.Where(stone => expare(stone, now)).ToArray()) _stack.Remove(stone);
    }
}
