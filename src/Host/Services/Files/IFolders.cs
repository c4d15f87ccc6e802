using System.IO;

namespace Platform;

/// <summary>Where the game may write files of its own.</summary>
public interface IFolders
{
    /// <summary>The folder under which saves and downloads lie. It exists, unless the disk is read-only.</summary>
    string Saves { get; }

    /// <summary>Where the first versions had their saves; on a computer the same folder.</summary>
    string OldSaves => Saves;

    /// <summary>The folder under which log files lie; on a computer the same one.</summary>
    string Logs { get; }

    long FreeBytes();

    /// <summary>The same error with a message that holds the word "disk" exactly when the disk is full.</summary>
    IOException Explain(IOException error);
}
