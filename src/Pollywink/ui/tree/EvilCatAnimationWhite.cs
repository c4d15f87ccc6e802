using pellatrove.quorlin.animation;

namespace pollywink.ui.tree;

/// <summary>The heroine, who has to look on.</summary>
public class EvilCatAnimationWhite : RigwellAnimationClip
{
    public const string SKELETON = "catScared", IDLE = "idle";
}
