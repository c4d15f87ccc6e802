using System.Text.Json;

namespace ContentBuild.Packs;

/// <summary>Tells the game which of its resources came with the program, where they lie and in which version.</summary>
static class Catalogue
{
    const string Versions = "static_files.json";

    public static IEnumerable<Output> Of(Content content, IReadOnlyDictionary<string, string> made)
    {
        var listed = content.Products.Where(static p => p.IsListed).ToDictionary(static p => p.Name);
        foreach (var (copy, original) in content.Same)
            listed[copy] = listed[original];
        var entries = listed.OrderBy(static p => p.Key, StringComparer.Ordinal)
            .ToDictionary(static p => p.Key, static p => p.Value.CatalogueEntry());
        entries[Versions] = new { type = "file", resource_path = "Embed/static_files" };
        var versions = entries.Keys.ToDictionary(
            static name => name, name => listed.TryGetValue(name, out var product) ? made[product.Name] : "1");
        yield return new("Embed/embed_resources.json", JsonSerializer.SerializeToUtf8Bytes(entries, JsonFile.Plain));
        yield return new("Embed/static_files.json", JsonSerializer.SerializeToUtf8Bytes(versions, JsonFile.Plain));
    }
}
