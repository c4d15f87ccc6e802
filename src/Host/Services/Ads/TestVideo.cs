namespace Platform;

/// <summary>Stands for the films that a desktop doesn't have: a countdown that says so.</summary>
public sealed class TestVideo : IVideoAds
{
    const int Seconds = 5;

    bool _started;

    public void Start(string gameId) => _started = gameId != "";

    public bool Ready(string placement) => _started;

    public void Show(string placement, string serverUserId, Action<AdResult> ended)
    {
        var left = Seconds;
        var window = StandInWindow.Ask("Test video: there is nothing to see", $"{left}",
            ("Finish", () => ended(AdResult.Finished)), ("Fail", () => ended(AdResult.Failed)), ("Skip", () => ended(AdResult.Skipped)));
        StandIn.Later(Count, 1);

        void Count()
        {
            if (!window.IsOpen)
                return;
            window.Text = $"{--left}";
            if (left == 0)
                window.Choose("Finish");
            else
                StandIn.Later(Count, 1);
        }
    }
}
