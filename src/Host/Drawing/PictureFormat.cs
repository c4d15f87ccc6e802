namespace Platform;

/// <summary>How a picture's pixels are stored.</summary>
enum PictureFormat
{
    /// <summary>Four bytes a pixel, premultiplied.</summary>
    Colour,

    /// <summary>Compressed blocks with straight alpha.</summary>
    Dxt5,

    /// <summary>One byte a pixel.</summary>
    Glyphs,
}
