namespace Platform;

/// <summary>Takes pictures of the scene.</summary>
public static class Capture
{
    /// <summary>Draws the present tree at once into a picture of the surface's size.</summary>
    /// <param name="readable">Whether the pixels will be read. Here they always can be.</param>
    /// <remarks>Blank without a drawing device or while a drawing is under way: error reports call it too.</remarks>
    public static Picture Scene(bool readable)
    {
        var view = Eye.View;
        var picture = Picture.ForDrawing(view.Width, view.Height);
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
