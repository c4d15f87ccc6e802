using pellatrove.graphics.layers;
using pellatrove.ui.constructor.fonts;
using quorlin.text;

namespace pellatrove.graphics;

/// <summary>Texts that float over the board, made before they are needed: a blast can show dozens of them at once.</summary>
public static class ScoreTextPool
{
    const int WIDTH = 250;
    const int HEIGHT = 50;
    const uint COLOR = 0x21A1DF;

    static readonly TextStyle _style = new() { type = TextStyle.STYLE_GLOW, blur = 4, strength = 2000, color = 0xFFFFFF };
    static readonly Dictionary<(string text, int size), Stack<TextField>> _pool = [];

    /// <param name="config">How many to have of each text.</param>
    public static void warmUp(Dictionary<string, int> config)
    {
        // Before the fonts are there, texts can wait until they are asked for.
        if (BitmapFontsManager.getInstance() is not { } fonts || TextField.getBitmapFont(fonts.scoreTextFont) == null) return;

        foreach (var (text, count) in config)
            for (var i = 0; i < count; i++) put(text, ScoreLayer.SCORE_SIZE, create(text, ScoreLayer.SCORE_SIZE));
    }

    public static void reset() => _pool.Clear();

    public static TextField get(string text, int size) =>
        _pool.TryGetValue((text, size), out var idle) && idle.TryPop(out var field) ? field : create(text, size);

    public static void put(string text, int size, TextField field)
    {
        field.scaleX = field.scaleY = field.alpha = 1;
        if (!_pool.TryGetValue((text, size), out var idle)) _pool[(text, size)] = idle = [];
        idle.Push(field);
    }

    static TextField create(string text, int size)
    {
        var field = new TextField(WIDTH, HEIGHT, text, BitmapFontsManager.getInstance()!.scoreTextFont, size, COLOR)
        {
            kerning = false,
            style = _style,
        };
        field.alignPivot("center", "center");
        return field;
    }
}
