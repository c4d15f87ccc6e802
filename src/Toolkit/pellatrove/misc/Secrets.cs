using System.Text.RegularExpressions;

namespace pellatrove.misc;

/// <summary>Keeps passwords and friends out of the log, which players send to the support.</summary>
public static partial class Secrets
{
    /// <summary>Blots out what follows the name of a token or of a secret key, or of an account in a social network, in addresses, forms and JSON; and the receipts of purchases.</summary>
    public static string mask(string line) => secret().Replace(line, "${name}***");

    [GeneratedRegex("""(?<name>(token|secretKey|(social|friend)(Db)?Id)\\*"?\s*(=>|[:=])\s*\\*"?)[^\s"\\&,;}]+|(?<name>purchases\\*"?:\s*\[)[^\]]+|(?<name>friends?\\*"?:\s*\\*")[^"\\]+""", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex secret();
}
