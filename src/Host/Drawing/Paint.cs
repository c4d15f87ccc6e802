using System;

namespace Platform;

/// <summary>How a mesh is drawn: shader, picture, blending and mask. A change reaches every painter that holds it.</summary>
public sealed class Paint
{
    public Paint(string shaderName) => Shader = shaderName;

    public string Shader { get; set; }

    public Picture? Main { get; set; }

    /// <summary>(1, -1) for a picture whose top row is stored first.</summary>
    public Vec2 MainScale { get; set; } = Vec2.One;

    public Paint Copy() => throw new NotImplementedException();

    public void Remove() => throw new NotImplementedException();

    /// <summary>Names that the shader lacks are ignored.</summary>
    public void Set(string name, int value) => throw new NotImplementedException();

    public void Set(string name, float value) => throw new NotImplementedException();

    public void Set(string name, Vec4 value) => throw new NotImplementedException();

    public void Set(string name, Picture? value) => throw new NotImplementedException();

    /// <summary>Switches a variant of the shader on.</summary>
    public void Keyword(string name) => throw new NotImplementedException();
}
