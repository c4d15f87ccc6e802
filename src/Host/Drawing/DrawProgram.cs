namespace Platform;

/// <summary>The shader programs. Each is as small as can be, since software drawing runs all of one for every pixel.</summary>
enum DrawProgram : byte
{
    /// <summary>Quads without a picture. Only software drawing tells them from the others.</summary>
    Colour,

    /// <summary>One picture, as it is.</summary>
    Picture,

    /// <summary>As <see cref="Picture"/>, minding <see cref="Traits"/>: plain quads, too.</summary>
    TraitedPicture,

    /// <summary>As <see cref="TraitedPicture"/>, choosing between four pictures.</summary>
    Pictures,

    /// <summary>Colour from one picture, alpha from a second.</summary>
    SplitPicture,

    /// <summary>Writes the mask's number and no colour.</summary>
    Mask,

    /// <summary>Text from a picture of distances to the glyphs' edges.</summary>
    FieldText,

    DeviceText,
    OutlinedDeviceText,
}
