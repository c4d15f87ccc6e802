/*
 * Names the phases as plain strings, which TouchEvent compares by value when it filters touches; a
 * new Touch starts as HOVER.
 */
namespace quorlin.events;

/// <summary>The stages of a touch.</summary>
public static class TouchPhase
{
    public const string HOVER = "hover";
    public const string BEGAN = "began";
    public const string MOVED = "moved";
    public const string STATIONARY = "stationary";
    public const string ENDED = "ended";
}
