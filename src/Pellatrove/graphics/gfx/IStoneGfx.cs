using quorlin.textures;

namespace pellatrove.graphics.gfx;

/// <summary>The picture of a stone, as stone views and effects handle it.</summary>
public interface IStoneGfx
{
    /// <summary>How long the stone's own explosion is seen, in seconds. It may be 0 or less.</summary>
    double explodeDuration { get; }

    /// <summary>The hits that the picture shows as left.</summary>
    int level { get; }

    /// <summary>The layer of stones that it belongs on.</summary>
    string defaultLayer { get; }

    /// <summary>Shows what has been set.</summary>
    void beginCreate();

    void setFriend(QuorlinTexture? friendTexture);

    void explode();

    /// <summary>Gives everything back that it had borrowed.</summary>
    void destroy();

    void setLevel(int level);

    /// <summary>Another picture in the same state; none if there can't be one.</summary>
    IStoneGfx? clone();
}
