using System;

namespace Platform;

/// <summary>Takes pictures of the scene.</summary>
public static class Capture
{
    /// <summary>Draws the present tree at once into a picture of the surface's size.</summary>
    /// <param name="readable">Whether the pixels will be read, as <see cref="Picture.ToJpeg"/> does.</param>
    /// <remarks>Blank without a drawing device or while a drawing is under way: error reports call it too.</remarks>
    public static Picture Scene(bool readable) => throw new NotImplementedException();

    /// <summary>Softens a picture in place.</summary>
    public static void Blur(Picture picture, int passes) => throw new NotImplementedException();
}
