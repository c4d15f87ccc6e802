using System.Collections.Generic;

namespace pellatrove.quorlin;

/// <summary>The files of a pack, wherever it came from. Names are exact, with "/" between folders.</summary>
[NotBuiltYet]
public interface IAssetWrapper : IDisposableAsset
{
    bool hasFile(string path);

    /// <summary>Empty or none when there is no such file.</summary>
    string? getText(string path);

    List<string> getFileList();
}
