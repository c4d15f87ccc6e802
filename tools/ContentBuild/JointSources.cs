using System.IO;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace ContentBuild;

/// <summary>A folder of sources with those of a sibling game laid over them, for as long as its packs are made.</summary>
/// <remarks>JSON files that both have are joined, member by member, and null takes a member away. Of all other files the sibling's takes the place.</remarks>
sealed class JointSources : IDisposable
{
    static readonly JsonDocumentOptions _strict = new() { AllowDuplicateProperties = false };

    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("content-");

    public JointSources(string shared, string own)
    {
        foreach (var file in Directory.EnumerateFiles(shared, "*", SearchOption.AllDirectories))
            Copy(file, PlaceFor(shared, file));
        foreach (var file in Directory.EnumerateFiles(own, "*", SearchOption.AllDirectories))
        {
            var place = PlaceFor(own, file);
            if (place.EndsWith(".json") && File.Exists(place))
                File.WriteAllText(place, Join(Read(place), Read(file))!.ToJsonString(JsonFile.Plain));
            else
                Copy(file, place);
        }
    }

    public string Root => _folder.FullName;

    public void Dispose()
    {
        try
        {
            _folder.Delete(recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Somebody still looks for viruses there, which is no fault of the packs.
        }
    }

    string PlaceFor(string root, string file)
    {
        var place = Path.Combine(Root, Path.GetRelativePath(root, file));
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        return place;
    }

    /// <summary>A read-only file has a copy that can be changed and deleted.</summary>
    static void Copy(string file, string place) => File.WriteAllBytes(place, File.ReadAllBytes(file));

    static JsonNode? Read(string file)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllText(file), documentOptions: _strict);
        }
        catch (JsonException e)
        {
            throw new ContentException(file, e.Message);
        }
    }

    static JsonNode? Join(JsonNode? shared, JsonNode? own)
    {
        if (shared is not JsonObject both || own is not JsonObject members)
            return own?.DeepClone();
        foreach (var (name, value) in members)
        {
            if (value == null)
                both.Remove(name);
            else
                both[name] = Join(both[name], value);
        }
        return both;
    }
}
