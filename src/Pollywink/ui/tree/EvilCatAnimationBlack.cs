using pellatrove.quorlin.animation;

namespace pollywink.ui.tree;

/// <summary>The thief who throws fireballs.</summary>
public class EvilCatAnimationBlack : RigwellAnimationClip
{
    public const string SKELETON = "blackCat", START = "start", CICLE = "cicle", END = "end", BALL_POSITION = "BallPosition";
}
