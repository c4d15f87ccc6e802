using System;

namespace Platform;

/// <summary>The fields of a form, in the order they were added.</summary>
public sealed class WebForm
{
    public void Add(string name, string value) => throw new NotImplementedException();

    public void Add(string name, string fileName, byte[] content) => throw new NotImplementedException();

    /// <summary>The text fields as the body of a plain request.</summary>
    public byte[] ToUrlEncoded() => throw new NotImplementedException();
}
