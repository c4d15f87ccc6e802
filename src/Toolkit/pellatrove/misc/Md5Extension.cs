using System.Security.Cryptography;
using System.Text;

namespace pellatrove.misc;

/// <summary>Digests of texts, over their UTF-8 bytes.</summary>
public static class Md5Extension
{
    /// <summary>The MD5 digest in 32 lower-case hexadecimal digits.</summary>
    public static string encode(string source) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(source)));

    /// <summary>The HMAC-SHA256 of the data in Base64.</summary>
    public static string hmacSha256(string data, string key) =>
        Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(data)));
}
