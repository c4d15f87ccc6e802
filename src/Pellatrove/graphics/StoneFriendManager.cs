using pellatrove.loader;
using quorlin.textures;

namespace pellatrove.graphics;

/// <summary>Deals out the pictures that milk stones show: friends first, each once a level, then pictures of our own.</summary>
public class StoneFriendManager
{
    /// <summary>Our own pictures, by their names in the board's atlas.</summary>
    public static readonly string[] BALL_DEFAULT_EFFECTS = [.. Enumerable.Range(1, 8).Select(i => $"friendDefault_{i}")];

    protected readonly List<QuorlinTexture> _friends = [];
    protected readonly List<QuorlinTexture> _default = [];

    // Not dealt out yet.
    protected List<QuorlinTexture> _activeFriends = [];
    protected List<QuorlinTexture> _activeDefault = [];

    public virtual void initializeDefaultFriends()
    {
        _default.Clear();
        _default.AddRange(BALL_DEFAULT_EFFECTS.Select(GraphicsFactory.getTextureByName).OfType<QuorlinTexture>());
    }

    public virtual void resetGameFriends() => _friends.Clear();

    public virtual bool hasGameFriends() => _friends.Count > 0;

    /// <summary>Takes the photos of the player's friends.</summary>
    public virtual void initializeGameFriends()
    {
        if (_friends.Count == 0) _friends.AddRange(AvatarCacheLoader.getInstance().getAvatars(StoneAssets.MAX_PHOTO_COUNT, skipPlayer: true));
    }

    /// <summary>A new level may show all pictures again.</summary>
    public virtual void reset()
    {
        _activeFriends = [.. _friends];
        _activeDefault = [.. _default];
    }

    /// <summary>None when there are no pictures at all.</summary>
    public virtual QuorlinTexture? generateFriend() => deal(_activeFriends) ?? getDefault();

    /// <summary>Whether the picture is one of our own.</summary>
    public virtual bool isDefault(QuorlinTexture texture) => _default.Contains(texture);

    /// <inheritdoc cref="generateFriend"/>
    public virtual QuorlinTexture? getDefault()
    {
        if (_activeDefault.Count == 0)
            _activeDefault = [.. _default];
        return deal(_activeDefault);
    }

    /// <remarks>Not by the board's numbers: what a stone shows must not change how a level plays.</remarks>
    static QuorlinTexture? deal(List<QuorlinTexture> pictures)
    {
        if (pictures.Count == 0)
            return null;
        var index = Random.Shared.Next(pictures.Count);
        var picture = pictures[index];
        pictures.RemoveAt(index);
        return picture;
    }
}
