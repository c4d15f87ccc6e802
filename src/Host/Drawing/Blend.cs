namespace Platform;

/// <summary>How a paint's premultiplied colour joins what is drawn already.</summary>
/// <remarks>The first three differ only in the alpha they put out, so they share draw calls.</remarks>
enum Blend : byte
{
    Normal,
    Add,
    None,

    /// <summary>The graphics library blends with the paint's own factors.</summary>
    Factors,
}
