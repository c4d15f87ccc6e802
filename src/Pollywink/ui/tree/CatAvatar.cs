using pellatrove.quorlin.images;
using quorlin.display;
using quorlin.textures;

namespace pollywink.ui.tree;

/// <summary>The picture of a location's cat, which stands on its origin.</summary>
public class CatAvatar : Sprite
{
    const string PICTURES = "locations/locationPosters/location_icon_";

    protected readonly int _location;
    protected readonly bool _isComingSoon;
    protected readonly QuorlinTexture? _fallbackTexture;
    protected readonly ImageLoader _image;

    /// <param name="isComingSoon">The cat isn't known yet.</param>
    /// <param name="fallbackTexture">Shown when there is no picture.</param>
    public CatAvatar(int location, bool isComingSoon, QuorlinTexture? fallbackTexture)
    {
        (_location, _isComingSoon, _fallbackTexture) = (location, isComingSoon, fallbackTexture);
        _image = new ImageLoader($"{PICTURES}{(isComingSoon ? "null" : location)}.png", 0, 0, onLoaded, fallbackTexture);
        addChild(_image);
    }

    void onLoaded() => _image.alignImagePivot("center", "bottom");
}
