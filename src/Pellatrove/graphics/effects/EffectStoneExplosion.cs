using pellatrove.game;
using pellatrove.graphics.tweens;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A plain stone pops. Each further match of a move sounds higher.</summary>
public class EffectStoneExplosion : StoneEffectBase
{
    public const string SINGLE_SOUND = Sounds.STONE_EXPLOSION;

    const float BONUS_SOUND_DELAY = 0.15f;

    public override void postprocessing()
    {
        var kind = _explosion.stone.stoneType;
        if ((kind.regular || isPearl(_explosion)) && pops(_explosion)) pop(kind);

        if (_explosion.soundToPlay != null)
        {
            playSound(_explosion.soundToPlay);
            return;
        }
        if (_explosion.isBonus) Delayed.call0(BONUS_SOUND_DELAY, playBonusCreate);
        if (_comboCount > 0) playCombination();
        else playSound(SINGLE_SOUND);
    }

    /// <summary>Not when the stone becomes a bonus, or when only its covering was hit.</summary>
    static bool pops(Explosion explosion) =>
        !explosion.stone.underMotion && explosion is
        {
            isSuper: false, isBonus: false,
            netExploded: false, sandExploded: false, amberExploded: false, inkElementExploded: false,
        };

    /// <summary>Matched pearls have no explosion of their own.</summary>
    static bool isPearl(Explosion explosion) =>
        explosion is { look: not null, stone.silentExplode: true } && explosion.stone.stoneType == StoneType.CRAFT;

    /// <summary>A bonus that is used up, such as the second one of a pair, doesn't look like a plain stone before.</summary>
    void pop(StoneType kind)
    {
        if (_explosion.look is not { } look || look == kind.name && kind.regular)
        {
            showExplosion(_explosion.posX, _explosion.posY, _stoneAssets.color(StoneAssets.JEWEL_EXPLOSION, kind));
            return;
        }
        showHit(_explosion);
        burstLook(_explosion, look, new TweenBurst(0.15f, 1, 1.15f, 0.2f));
    }

    public virtual void playCombination() =>
        playSound(Sounds.getCombinationSoundId(Math.Min(_comboCount, Sounds.COMBINATIONS_COUNT))!);

    public virtual void playBonusCreate() => playSound(Sounds.BONUS_CREATED);
}
