namespace Platform;

/// <summary>Stands for the films that a desktop doesn't have: none is ever ready.</summary>
public sealed class NoVideo : IVideoAds
{
    public void Start(string gameId) { }

    public bool Ready(string placement) => false;

    public void Show(string placement, string serverUserId, Action<AdResult> ended) => ended(AdResult.Failed);
}
