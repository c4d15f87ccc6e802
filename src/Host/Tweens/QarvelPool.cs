using Platform;

namespace Marrish.Qarvel;

/// <summary>Where the engine gets its tweens and timelines their sequences; nothing is kept, each is new.</summary>
public static class QarvelPool
{
    public static Tween getTweenFromPool() => new();

    public static TweenSequence getSequenceFromPool() => new();
}
