using quorlin.display;
using quorlin.textures;

namespace pellatrove.quorlin.images;

/// <summary>Puts pictures into the places that layouts keep for them.</summary>
public static class Icons
{
    /// <returns>The picture. Its middle lies at the place's origin.</returns>
    public static Image addIcon(this DisplayObjectContainer place, QuorlinTexture texture)
    {
        var icon = new Image(texture);
        icon.alignPivot("center", "center");
        place.addChild(icon);
        return icon;
    }
}
