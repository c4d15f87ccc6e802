namespace Platform;

/// <summary>Films for which the player gets something.</summary>
public interface IVideoAds
{
    void Start(string gameId);

    /// <summary>A film can be shown at this place of the game.</summary>
    bool Ready(string placement);

    /// <param name="serverUserId">Tells the network's server who sees the film, and what for.</param>
    void Show(string placement, string serverUserId, Action<AdResult> ended);
}
