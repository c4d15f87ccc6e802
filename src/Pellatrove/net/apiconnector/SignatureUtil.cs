using pellatrove.misc;

namespace pellatrove.net.apiconnector;

/// <summary>Signs values, so that the server knows that the game sent them.</summary>
public static class SignatureUtil
{
    public static string make(params object?[] values) =>
        Md5Extension.encode(string.Concat(values.Select(TextForm.of)) + IntegrityKey.value);
}
