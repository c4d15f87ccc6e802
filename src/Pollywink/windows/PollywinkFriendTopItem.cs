using pellatrove.windows;

namespace pollywink.windows;

/// <summary>The life beats more softly.</summary>
public class PollywinkFriendTopItem(int type) : FriendTopItem(type)
{
    public override void playMailAnimation() => beat(0.06f, -0.06f, scaleDownAnimation);

    public override void scaleDownAnimation() => beat(-0.02f, 0, playMailAnimation);
}
