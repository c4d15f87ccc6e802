/*
 * Turns the text layouts below the ui folder into packs of JSON templates and checks them. The
 * constructor groups the files by the name of their folder, Products offers one zip for each
 * group, and Faults goes through the same files for errors and for names made twice. Both rely on
 * Templates, which reads a file and runs a TemplateMaker for each shape it lists.
 */
using System.IO;
using System.Text.Json;
using ContentBuild.Art;
using ContentBuild.Packs;

namespace ContentBuild.Layouts;

/// <summary>All layouts. Each folder of content/ui is a pack of templates.</summary>
sealed class LayoutBook
{
    readonly StyleBook _styles;
    readonly ILookup<string, string> _files;

    public LayoutBook(string root, Gallery gallery, Graphics graphics)
    {
        var folder = Path.Combine(root, "ui");
        // Ordinal order doesn't depend on the machine's culture, so Faults names the same file as
        // the first maker everywhere.
        _files = Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .ToLookup(static file => Path.GetFileName(Path.GetDirectoryName(file)!));
        _styles = new StyleBook(root, gallery, graphics);
    }

    public IEnumerable<Product> Products() => _files.Select(pack => Product.Zip(
        $"quorlinLibs/{pack.Key}.zip", [.. pack, .. _styles.Sources], () => Templates(pack)));

    /// <summary>Mistakes in layouts, each found without writing anything.</summary>
    public IEnumerable<string> Faults()
    {
        var makers = new Dictionary<string, string>();
        foreach (var file in _files.SelectMany(static pack => pack))
        {
            var names = Try(file, out var fault);
            if (fault != null)
                yield return fault;
            // TryAdd keeps the first maker of a name, so makers[name] is still the earlier file
            // when the message is built.
            foreach (var name in names.Where(name => !makers.TryAdd(name, file)))
                yield return $"{file}: {Path.GetFileName(makers[name])} makes {name} too";
        }
    }

    /// <returns>The names of the templates.</returns>
    IReadOnlyList<string> Try(string file, out string? fault)
    {
        fault = null;
        try
        {
            // Templates is lazy: the list must be filled within this try, or its exceptions would
            // come up in the caller.
            return [.. Templates([file]).Select(static template => template.Path)];
        }
        catch (ContentException e)
        {
            fault = e.Message;
            return [];
        }
    }

    IEnumerable<Output> Templates(IEnumerable<string> files) =>
        from file in files
        let source = LayoutSource.Read(file)
        from template in source.Files
        let json = new TemplateMaker(_styles, source, template.Shape).Make()
        select new Output(template.Name + ".json", JsonSerializer.SerializeToUtf8Bytes(json, JsonFile.Plain));
}
