namespace Platform;

/// <summary>Draws a mesh with a paint at its node's place.</summary>
public sealed class Painter : Script
{
    internal Painter? NextPainter;

    /// <summary>Where a text that keeps to whole pixels stood in the frame before.</summary>
    internal Vec2 LastPlace;

    PaintValues? _values;

    /// <summary>Several painters may share one mesh.</summary>
    public TriMesh? Mesh { get; set; }

    public Paint? Paint { get; set; }

    /// <summary>One of <see cref="Layers.Ids"/>.</summary>
    public int Layer { get; set; }

    public int Order { get; set; }

    /// <summary>Values that replace the paint's for this painter alone; copied now. None takes them back.</summary>
    public void SetValues(PaintValues? values)
    {
        if (values == null)
            _values?.Clear();
        else
            (_values ??= new PaintValues()).CopyFrom(values);
    }

    internal Vec4 Value(Paint paint, ValueName name) => _values != null && _values.Has(name) ? _values[name] : paint.Value(name);
}
