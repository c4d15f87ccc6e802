using System.Text.Json.Nodes;

namespace ContentBuild.Layouts;

/// <summary>What all dialogs have in common: the panel, the ribbon with the title, the button that closes them.</summary>
/// <remarks>The distances are those of art/ui/kit.md.</remarks>
/// <param name="isBroad">For things that stand three in a row.</param>
sealed class DialogFrame(StyleBook styles, bool isPlain, bool isBroad)
{
    /// <summary>With the ribbon.</summary>
    const float MostHeight = 580, MostHeightInHighWindow = 790;

    const float Side = 34, Bottom = 34;
    const float RibbonWidth = 310, TitleWidth = 232, CloseIn = 42, CloseRise = 12;

    /// <summary>How far what stands behind the ribbon reaches down.</summary>
    const float Hidden = 34;

    readonly LayerMaker _layers = new(styles);
    readonly float _width = isBroad ? 566 : 400;
    readonly float _top = isPlain ? 34 : 52;
    readonly float _rise = isPlain ? 0 : 22;

    /// <summary>The width of what is in the dialog.</summary>
    public float Room => _width - 2 * Side;

    public static float MostHeightFor(Shape shape) => shape == Shape.High ? MostHeightInHighWindow : MostHeight;

    public float HeightFor(Piece content) => _rise + _top + content.Height + Bottom;

    /// <param name="behind">What looks over the ribbon from behind.</param>
    public IEnumerable<JsonObject> Around(Piece content, IReadOnlyList<Piece> behind)
    {
        var above = behind.Select(static b => b.Height - Hidden).DefaultIfEmpty().Max();
        var height = HeightFor(content) - _rise;
        var top = (above + _rise - height) / 2;
        return
        [
            .. behind.SelectMany(b => b.Move(0, top - _rise + Hidden - b.Height / 2).Layers),
            Place(_layers.Image("PopupBg", "panel/dialog", new(_width, height)), 0, top + height / 2),
            .. content.Move(0, top + _top + content.Height / 2).Layers,
            .. isPlain ? [] : Ribbon(top),
            Close(top),
        ];
    }

    IEnumerable<JsonObject> Ribbon(float top)
    {
        var size = new Size(RibbonWidth, styles.SizeOf("panel/ribbon").Height);
        yield return Place(_layers.Image(null, "panel/ribbon", size), 0, top - _rise + size.Height / 2);
        yield return Place(LayerMaker.Text("tfTitle", Look("title"), new(TitleWidth, 46)), 0, top + 5);
    }

    JsonObject Close(float top)
    {
        const string picture = "round/close";
        var size = styles.SizeOf(picture + "-up");
        var states = new[] { ("up", "-up"), ("over", "-over"), ("down", "-pressed") };
        var button = LayerMaker.Container(
            "button", "ButtonClose", states.Select(s => _layers.Image(s.Item1, picture + s.Item2, size)), size, true, 1);
        return Place(button, _width / 2 - CloseIn + size.Width / 2, top - CloseRise + size.Height / 2);
    }

    Style Look(string word) => styles.Find(word) ?? throw new ContentException("ui/styles.json", $"lacks {word}");

    static JsonObject Place(JsonObject layer, float x, float y) => new Piece(0, 0, [layer]).Move(x, y).Layers[0];
}
