using System.Text;

namespace Platform;

/// <summary>Shipped files that a test makes up.</summary>
public sealed class MemoryShippedFiles : ShippedFiles
{
    /// <param name="file">With its extension, which tells the kind.</param>
    public void Add(string file, byte[] content) => Include(file, () => content);

    public void Add(string file, string content) => Add(file, Encoding.UTF8.GetBytes(content));
}
