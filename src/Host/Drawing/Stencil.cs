namespace Platform;

/// <summary>What a paint does with the masks that were drawn before it.</summary>
enum Stencil : byte
{
    Off,

    /// <summary>Draws only where the mask with the paint's number lies.</summary>
    Inside,

    Write,
}
