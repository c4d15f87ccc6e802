using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ContentBuild;

/// <summary>Reads sources strictly: a misspelt member is a fault, not a default.</summary>
static class JsonFile
{
    public static JsonSerializerOptions Strict { get; } = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        AllowDuplicateProperties = false,
    };

    /// <summary>For packs: no character is escaped that needs not be.</summary>
    public static JsonSerializerOptions Plain { get; } = new()
    {
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static T Read<T>(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(file), Strict) ?? throw new ContentException(file, "is empty");
        }
        catch (JsonException e)
        {
            throw new ContentException(file, e.Message);
        }
    }
}
