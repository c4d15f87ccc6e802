using SkiaSharp;

namespace Platform;

/// <summary>The pixels of a picture file on their way to the main thread. If the driver allows it, they are with the graphics card already.</summary>
sealed class DecodedPicture
{
    readonly IDrawDevice _device = Renderer.Device;
    readonly SKBitmap _bitmap;
    uint _id;

    /// <param name="bitmap">The bottom row first; it belongs to this object now.</param>
    public DecodedPicture(SKBitmap bitmap)
    {
        _bitmap = bitmap;
        if (_device.DoBeside(() => _id = Make()))
            bitmap.Dispose();
    }

    /// <summary>Nobody has taken it.</summary>
    ~DecodedPicture()
    {
        if (_id != 0)
            _device.DoBeside(() => _device.FreePicture(_id));
    }

    /// <summary>The picture's number with the drawing device. To be called once, on the main thread.</summary>
    public uint Take()
    {
        GC.SuppressFinalize(this);
        if (_id != 0)
            return _id;
        var id = Make();
        _bitmap.Dispose();
        return id;
    }

    uint Make() => _device.MakePicture(_bitmap.Width, _bitmap.Height, PictureFormat.Colour, _bitmap.GetPixelSpan());
}
