using System.Runtime.CompilerServices;
using quorlin.textures;
using vantex.errors;
using vantex.geom;

namespace quorlin.display;

/// <summary>A panel of any size from one texture: its corners keep their size, its edges and centre stretch.</summary>
public class Scale9Image : QuadBatch
{
    Scale9Textures _textures;
    float _width, _height, _textureScale;
    bool _layoutChanged;

    /// <param name="textureScale">Enlarges the corners and the width of the edges.</param>
    public Scale9Image(Scale9Textures textures, float textureScale = 1) : base(useStatic: true)
    {
        (_textures, _textureScale) = (textures, textureScale);
        mIgnoreColors = true;
        readjustSize();
    }

    public Scale9Textures textures
    {
        get => _textures;
        set
        {
            if (value == null)
                throw new IllegalOperationError("Scale9Image textures cannot be null.", "Scale9Image");
            if (value == _textures)
                return;
            _textures = value;
            layoutChanged();
        }
    }

    public float textureScale
    {
        get => _textureScale;
        set => change(ref _textureScale, value);
    }

    /// <summary>In the panel's own space: writing it leaves the scale alone.</summary>
    public override float width
    {
        get => _width;
        set => change(ref _width, value);
    }

    /// <inheritdoc cref="width"/>
    public override float height
    {
        get => _height;
        set => change(ref _height, value);
    }

    public float frameWidth => _textures.frame.width;
    public float frameHeight => _textures.frame.height;

    /// <summary>Takes the size of the untrimmed texture.</summary>
    public void readjustSize()
    {
        width = frameWidth * _textureScale;
        height = frameHeight * _textureScale;
    }

    public override Rectangle getBounds(DisplayObject? targetSpace, Rectangle? resultRect = null)
    {
        if (_layoutChanged)
            rebuild();
        return base.getBounds(targetSpace, resultRect);
    }

    public override void redraw()
    {
        base.redraw();
        if (_layoutChanged)
            rebuild();
    }

    void change(ref float property, float value)
    {
        if (value == property)
            return;
        property = value;
        layoutChanged();
    }

    void layoutChanged()
    {
        _layoutChanged = true;
        invalidate();
    }

    void rebuild()
    {
        _layoutChanged = false;
        reset();
        var (grid, frame) = (_textures.scale9Grid, _textures.frame);
        var columns = divide(_width, grid.x, frame.width - grid.right);
        var rows = divide(_height, grid.y, frame.height - grid.bottom);
        for (var i = 0; i < 9; i++)
        {
            var (left, right) = columns[i % 3];
            var (top, bottom) = rows[i / 3];
            if (left < right && top < bottom)
                addRectangle(left, top, right, bottom, _textures.getSlice(i % 3, i / 3));
        }
        updateMesh();
    }

    /// <summary>Where the three slices of a side begin and end. Without room for a middle one, both others shrink.</summary>
    Parts divide(float length, float first, float last)
    {
        var shrinks = length < (first + last) * _textureScale;
        var scale = shrinks ? length / (first + last) : _textureScale;
        var parts = new Parts();
        parts[0] = (0, first * scale);
        parts[1] = shrinks ? default : (first * scale, length - last * scale);
        parts[2] = (length - last * scale, length);
        return parts;
    }

    [InlineArray(3)]
    struct Parts
    {
        (float start, float end) _first;
    }
}
