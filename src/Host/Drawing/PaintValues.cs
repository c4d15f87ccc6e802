using System;

namespace Platform;

/// <summary>A reusable block of named values for <see cref="Painter.SetValues"/>.</summary>
public sealed class PaintValues
{
    public void Set(string name, float value) => throw new NotImplementedException();

    public void Set(string name, Vec4 value) => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();
}
