using pellatrove.quorlin.animation;
using pellatrove.tutorial;
using quorlin;
using quorlin.display;
using quorlin.text;
using vantex.geom;

namespace Walk;

/// <summary>How the player follows a lesson: he does what the pointing hand shows, or presses the button of the message.</summary>
static class Lesson
{
    const string HandName = "HelperHand", SkipName = "TutorialSkip", ButtonName = "ButtonOk", MessageName = "tfMessage";

    /// <summary>How far the hand moves in a swipe, in its own space.</summary>
    const float Swipe = 64;

    /// <summary>What is said; none when there is no lesson.</summary>
    public static string? Message => Sight.Find(SkipName) == null ? null
        : Sight.All(Quorlin.current!.root).OfType<TextField>().FirstOrDefault(static text => text.name == MessageName)?.text;

    /// <summary>Whether somebody shows what to do.</summary>
    public static bool IsClear => Message != null && (Hand != null || Sight.Find(ButtonName) != null);

    static RigwellAnimationClip? Hand => Sight.All(Quorlin.current!.root).OfType<RigwellAnimationClip>()
        .FirstOrDefault(static clip => clip.armature?.armatureData.name == HandName);

    public static IEnumerable<float> Skip() => Mouse.Press(Sight.Find(SkipName));

    public static IEnumerable<float> Follow()
    {
        if (Hand is not { } hand)
            return Mouse.Press(Sight.Find(ButtonName));
        return hand.getCurrentState() switch
        {
            HelpersHand.SWIPE_UP => Mouse.Drag(PlaceOf(hand), PlaceOf(hand, 0, -Swipe)),
            HelpersHand.SWIPE_DOWN => Mouse.Drag(PlaceOf(hand), PlaceOf(hand, 0, Swipe)),
            HelpersHand.SWIPE_LEFT => Mouse.Drag(PlaceOf(hand), PlaceOf(hand, -Swipe)),
            HelpersHand.SWIPE_RIGHT => Mouse.Drag(PlaceOf(hand), PlaceOf(hand, Swipe)),
            HelpersHand.SWIPE_START => Imitate(),
            HelpersHand.SWIPE_SLIDE => [],
            _ => Mouse.Click(PlaceOf(hand)),
        };
    }

    /// <summary>Looks on until the hand has drawn its chain, and draws the same.</summary>
    static IEnumerable<float> Imitate()
    {
        var way = new List<Point>();
        for (; Hand is { } hand; way.Add(PlaceOf(hand)))
            yield return 0;
        foreach (var pause in Mouse.Draw(way))
            yield return pause;
    }

    static Point PlaceOf(DisplayObject hand, float x = 0, float y = 0) => hand.localToGlobal(new Point(x, y));
}
