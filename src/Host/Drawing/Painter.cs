using System;

namespace Platform;

/// <summary>Draws a mesh with a paint at its node's place.</summary>
public sealed class Painter : Script
{
    internal Painter? NextPainter;

    /// <summary>Several painters may share one mesh.</summary>
    public TriMesh? Mesh { get; set; }

    public Paint? Paint { get; set; }

    /// <summary>One of <see cref="Layers.Ids"/>.</summary>
    public int Layer { get; set; }

    public int Order { get; set; }

    /// <summary>The box around the mesh's extent in the world, also while nothing is drawn.</summary>
    public Box WorldExtent => throw new NotImplementedException();

    /// <summary>Values that replace the paint's for this painter alone; copied now. None takes them back.</summary>
    public void SetValues(PaintValues? values) => throw new NotImplementedException();
}
