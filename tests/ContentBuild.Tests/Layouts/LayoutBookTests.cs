using System.IO;
using System.IO.Compression;
using System.Text.Json.Nodes;
using Xunit;

namespace ContentBuild.Layouts;

public sealed class LayoutBookTests : IDisposable
{
    readonly SmallContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void OneTextGivesATemplateForEachShape()
    {
        var templates = Build("""
            screen
            Box                  TL 100x40 | BR 60x40 *0.5
              tfName             text @10,0
            ButtonPlay/Place     big @0,50
              ButtonA ButtonB    20x10
                Icon             image button/blue-up,button/red-up 8x8
            ButtonB              20x10 @0,90 turns
            OnlyWide             CC |
            """);
        Assert.Equal(["start_landscape.json", "start_portrait.json"], templates.Keys.Order());
        var (wide, high) = (templates["start_landscape.json"], templates["start_portrait.json"]);
        Assert.Equal("Box_TL 58,28; ButtonPlay_CC -40,35; Place_CC -40,35; ButtonB_CC 0,90; OnlyWide_CC 0,0", Places(wide));
        Assert.Equal("Box_BR -23,-18; ButtonPlay_CC -40,35; Place_CC -40,35; ButtonB_CC 0,90", Places(high));
        Assert.Equal(0.5, (double)high["layers"]![0]!["scaleX"]!);

        Assert.Equal("up 0,0; ButtonA 16,10; ButtonB 44,10; tfLabel 12,9", Places(wide["layers"]![1]!));
        var icons = wide["layers"]![1]!["layers"]!.AsArray().Skip(1).Take(2).Select(static b => b!["layers"]![0]!);
        Assert.Equal(["button/blue-up", "button/red-up"], icons.Select(static icon => (string)icon["textureName"]!));
    }

    static string Places(JsonNode parent) =>
        string.Join("; ", parent["layers"]!.AsArray().Select(static l => $"{l!["instanceName"]} {l["x"]},{l["y"]}"));

    Dictionary<string, JsonNode> Build(string layout)
    {
        _content.Put("art/ui/button/red-up.svg", SmallContent.Drawing("""<path d="M0 0H8V8Z" fill="#f00"/>"""));
        _content.Put("ui/screens/start.txt", layout);
        Assert.Empty(new Workshop(_content.Sources, _content.Output).Build());
        using var file = File.OpenRead(Path.Combine(_content.Output, "Embed", "quorlinLibs", "screens.zip"));
        using var pack = new ZipArchive(file);
        return pack.Entries.ToDictionary(static e => e.FullName, static e => JsonNode.Parse(e.Open())!);
    }
}
