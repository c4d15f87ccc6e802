using vantex.errors;
using vantex.geom;

namespace quorlin.textures;

/// <summary>Cuts a texture into the nine slices of a panel: corners keep their size, edges and centre stretch.</summary>
/// <remarks>All slices of all panels are one object: a slice is valid until the next one is asked for.</remarks>
public class Scale9Textures
{
    static readonly Rectangle HELPER_RECTANGLE = new(0, 0, 0, 0);
    static readonly Rectangle HELPER_REGION = new(0, 0, 0, 0);
    static Scale9FakeTexture? HELPER_TEXURE;

    readonly QuorlinTexture _texture;
    readonly Rectangle _scale9Grid;

    /// <param name="scale9Grid">The centre slice, in the untrimmed picture.</param>
    public Scale9Textures(QuorlinTexture texture, Rectangle scale9Grid)
    {
        (_texture, _scale9Grid) = (texture, scale9Grid);
        var whole = frame;
        check(scale9Grid.width > 0, "The width of the scale9Grid must be greater than zero.");
        check(scale9Grid.height > 0, "The height of the scale9Grid must be greater than zero.");
        check(scale9Grid.right <= whole.width,
            "The sum of the x and width properties of the scale9Grid must be less than or equal to the width of the texture.");
        check(scale9Grid.bottom <= whole.height,
            "The sum of the y and height properties of the scale9Grid must be less than or equal to the height of the texture.");
    }

    public QuorlinTexture texture => _texture;
    public Rectangle scale9Grid => _scale9Grid;

    /// <summary>The untrimmed picture, seen from what is left of it. Valid until another panel is asked.</summary>
    public Rectangle frame
    {
        get
        {
            if (_texture.frame is { } trimmed)
                return trimmed;
            HELPER_RECTANGLE.setTo(0, 0, _texture.width, _texture.height);
            return HELPER_RECTANGLE;
        }
    }

    public SubTexture topLeft => getSlice(0, 0);
    public SubTexture topCenter => getSlice(1, 0);
    public SubTexture topRight => getSlice(2, 0);
    public SubTexture middleLeft => getSlice(0, 1);
    public SubTexture middleCenter => getSlice(1, 1);
    public SubTexture middleRight => getSlice(2, 1);
    public SubTexture bottomLeft => getSlice(0, 2);
    public SubTexture bottomCenter => getSlice(1, 2);
    public SubTexture bottomRight => getSlice(2, 2);

    /// <param name="column">0 for the left one.</param>
    /// <param name="row">0 for the top one.</param>
    public SubTexture getSlice(int column, int row)
    {
        var whole = frame;
        var across = Cut.make(column, _scale9Grid.x, _scale9Grid.width, whole.x, whole.width, _texture.width);
        var down = Cut.make(row, _scale9Grid.y, _scale9Grid.height, whole.y, whole.height, _texture.height);
        HELPER_REGION.setTo(across.start, down.start, across.length, down.length);
        var trimmed = across.length != across.fullLength || down.length != down.fullLength;
        HELPER_TEXURE ??= new Scale9FakeTexture(_texture);
        HELPER_TEXURE.updateFakeTexture(_texture, HELPER_REGION,
            trimmed ? new Rectangle(across.trim, down.trim, across.fullLength, down.fullLength) : null);
        return HELPER_TEXURE;
    }

    static void check(bool fits, string message)
    {
        if (!fits)
            throw new ArgumentError(message, "Scale9Textures");
    }

    /// <summary>One of the three parts of a side: what is stored of it, and what it was before trimming.</summary>
    readonly record struct Cut(float start, float length, float fullLength, float trim)
    {
        /// <param name="first">Length of the part before the middle one, untrimmed.</param>
        /// <param name="trim">Below 0 by what was cut off before the first part.</param>
        public static Cut make(int index, float first, float middle, float trim, float fullLength, float storedLength)
        {
            var stored = first + trim;
            var last = fullLength - middle - first;
            return index switch
            {
                0 => new Cut(0, stored, first, trim),
                1 => new Cut(stored, middle, middle, 0),
                _ => new Cut(stored + middle, storedLength - stored - middle, last, 0),
            };
        }
    }
}
