using System.IO;
using Platform;

namespace pellatrove.misc;

/// <summary>The secret that goes into the digests by which the game knows its own levels, saves and requests.</summary>
public static class IntegrityKey
{
    const string FILE = "integrityKey";

    /// <summary>A setting that comes with the program.</summary>
    public static string value => Host.Shipped.Text(FILE) ?? throw new FileNotFoundException($"The program has no {FILE}.");
}
