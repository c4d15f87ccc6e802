using quorlin.textures;

namespace pellatrove.utils;

/// <summary>Gives photos of friends the form in which the board shows them.</summary>
public static class PhotoUtil
{
    /// <summary>The board frames photos itself, so they stay as they are.</summary>
    public static NativeTextureWrapper roundPhoto(NativeTextureWrapper photo, int size, int radius, int shadow) => photo;
}
