using System;
using System.Collections.Generic;

namespace pellatrove.quorlin;

/// <summary>Loaded content that is no pack: it has no files.</summary>
[NotBuiltYet]
public class NativeAssetWrapper(object? lib) : IAssetWrapper
{
    public virtual bool hasFile(string path) => false;
    public virtual string? getText(string path) => null;
    public virtual List<string> getFileList() =>
        throw new NotSupportedException($"{lib?.GetType().Name ?? "Nothing"} is no pack of files.");
    public virtual void dispose() { }
}
