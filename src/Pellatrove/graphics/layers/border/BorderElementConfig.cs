using quorlin.display;

namespace pellatrove.graphics.layers.border;

/// <summary>One kind of piece that the frame is made of.</summary>
/// <param name="image">Is stamped wherever the piece is needed. Its pivot is its centre.</param>
/// <param name="imageClipped">The same for pieces along the window's edge.</param>
/// <param name="padding">From the centre of the cell to that of the piece.</param>
/// <param name="linePadding">What a corner takes from the lines that meet it.</param>
/// <param name="canBeClipped">The piece is cut off where the window ends.</param>
public class BorderElementConfig(
    string imgName, Image image, Image? imageClipped, float padding, float linePadding, bool canBeClipped, float scale = 1)
{
    public readonly string imgName = imgName;
    public readonly Image image = image;
    public readonly Image? imageClipped = imageClipped;
    public readonly float padding = padding;
    public readonly float linePadding = linePadding;
    public readonly bool canBeClipped = canBeClipped;

    public float nativeWidth { get; } = scale * image.texture!.width;
    public float nativeHeight { get; } = scale * image.texture.height;
}
