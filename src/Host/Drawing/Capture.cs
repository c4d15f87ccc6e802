namespace Platform;

/// <summary>Takes pictures of the scene.</summary>
public static class Capture
{
    /// <summary>Draws the present tree at once into a picture of the surface's size, or of a fraction of it.</summary>
    /// <param name="readable">Whether the pixels will be read. Here they always can be.</param>
    /// <param name="part">4 for a quarter of the width and of the height.</param>
    /// <remarks>Blank without a drawing device or while a drawing is under way: error reports call it too.</remarks>
    public static Picture Scene(bool readable, int part = 1)
    {
        var picture = Picture.ForDrawing(Surface.Width / part, Surface.Height / part);
        Renderer.DrawInto(picture);
        return picture;
    }

    /// <summary>Softens a picture in place; each pass reaches further than the one before.</summary>
    public static void Blur(Picture picture, int passes)
    {
        if (picture.HasPixels)
            Renderer.Device.Blur(picture.Id, picture.Width, picture.Height, passes);
    }
}
