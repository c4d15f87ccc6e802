namespace Platform;

/// <summary>Runs an action in every frame, whichever scene is shown.</summary>
sealed class FrameCall : Script
{
    internal int At;
    internal Action<float> Action = null!;

    public override int Turn => At;

    public override void EachFrame() => Action(Clock.Step);
}
