namespace Platform;

/// <summary>What the stand-ins for outside services have in common.</summary>
static class StandIn
{
    /// <summary>Answers as a service does: never within the call that asked.</summary>
    internal static void Later(Action answer, float seconds = 0) =>
        TweenEngine.To(answer, seconds, new TweenSettings { OnComplete = answer }, allowEmpty: true);
}
