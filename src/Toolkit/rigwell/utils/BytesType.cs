namespace rigwell.utils;

/// <summary>Tells files by how they begin.</summary>
public static class BytesType
{
    public const string SWF = "swf";
    public const string PNG = "png";
    public const string JPG = "jpg";
    public const string ATF = "atf";
    public const string ZIP = "zip";

    /// <summary>One of the kinds above, or nothing.</summary>
    public static string getType(byte[] bytes) => bytes switch
    {
        [(byte)'F' or (byte)'C' or (byte)'Z', (byte)'W', (byte)'S', ..] => SWF,
        [0x89, (byte)'P', (byte)'N', (byte)'G', ..] => PNG,
        [0xFF, ..] => JPG,
        [(byte)'A', (byte)'T', (byte)'F', ..] => ATF,
        [(byte)'P', (byte)'K', ..] => ZIP,
        _ => "",
    };
}
