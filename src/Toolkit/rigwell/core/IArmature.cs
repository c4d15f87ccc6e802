using quorlin;
using quorlin.events;
using rigwell.objects;

namespace rigwell.core;

/// <summary>A skeleton on screen, as views hold it.</summary>
public interface IArmature : IEventDispatcher, IAnimatable
{
    /// <summary>The display object that shows it.</summary>
    object display { get; }

    IArmatureAnimation animation { get; }

    ArmatureData armatureData { get; }

    IArmatureAnimation getAnimation();

    /// <summary>Stops it in its first pose.</summary>
    void resetAnimation();

    void dispose();
}
