namespace Platform;

/// <summary>How a <see cref="StandInWindow"/> looks: plain, so that nobody takes it for a part of the game.</summary>
sealed class StandInPicture : Overlay
{
    const float Width = 19, Height = 10, Header = 2, Button = 2.2f, Gap = 0.6f;

    static readonly Rgba _shade = new(0, 0, 0, 0.6f), _paper = new(0.95f, 0.95f, 0.92f), _warning = new(1, 0.78f, 0.2f);
    static readonly Rgba _dark = new(0.15f, 0.15f, 0.2f), _steel = new(0.25f, 0.38f, 0.5f);

    readonly DeviceFont _font;
    readonly (string Name, Box Place)[] _buttons;
    readonly (int, int) _surface = (Surface.Width, Surface.Height);

    /// <summary>The size of the letters, by which all else is measured.</summary>
    readonly int _unit = Math.Max(12, Math.Min(Surface.Width, Surface.Height) / 21);

    internal StandInPicture(string title, string text, string[] buttons) : base("stand-in")
    {
        var corner = Eye.ToWorld(new Vec2(0, Surface.Height));
        _node.Place = new Vec3(corner.X, corner.Y);
        _font = DeviceFont.Open("Arial Bold", _unit);
        _font.Render(title + text + string.Concat(buttons), _unit, FontLook.Normal);

        var middle = new Vec2(Surface.Width / 2, Surface.Height / 2);
        var panel = new Box(middle - new Vec2(Width, Height) * (_unit / 2f), middle + new Vec2(Width, Height) * (_unit / 2f));
        _buttons = [.. buttons.Select((name, i) => (name, PlaceOf(i, buttons.Length, panel)))];
        Fill(_shade, new Box(Vec2.Zero, new Vec2(Surface.Width, Surface.Height)));
        Fill(_paper, panel);
        Fill(_warning, new Box(new Vec2(panel.Min.X, panel.Max.Y - Header * _unit), panel.Max));
        Fill(_steel, [.. _buttons.Select(static button => button.Place)]);

        Write(_dark, () =>
        {
            Add(title, middle.X, panel.Max.Y - Header * _unit / 2);
            var lines = text.Split('\n').SelectMany(Fold).ToList();
            for (var i = 0; i < lines.Count; i++)
                Add(lines[i], middle.X, middle.Y + ((lines.Count - 1) / 2f - i + 0.2f) * _font.LineHeight * 1.2f);
        });
        Write(Rgba.White, () =>
        {
            foreach (var (name, place) in _buttons)
                Add(name, (place.Min.X + place.Max.X) / 2, (place.Min.Y + place.Max.Y) / 2);
        });
    }

    /// <summary>False after the window has changed its size, and when a new scene has swept it away.</summary>
    internal bool IsCurrent => !_node.Removed && _surface == (Surface.Width, Surface.Height);

    internal void Remove()
    {
        _node.Remove();
        _font.Remove();
    }

    /// <param name="pointer">From the top left.</param>
    internal string? ButtonAt(Vec2 pointer)
    {
        var (x, y) = (pointer.X, Surface.Height - pointer.Y);
        return Array.Find(_buttons, button => x >= button.Place.Min.X && x <= button.Place.Max.X
            && y >= button.Place.Min.Y && y <= button.Place.Max.Y).Name;
    }

    Box PlaceOf(int button, int count, Box panel)
    {
        var width = (Width - Gap * (count + 1)) / count;
        var corner = panel.Min + new Vec2(Gap + button * (width + Gap), Gap) * _unit;
        return new Box(corner, corner + new Vec2(width, Button) * _unit);
    }

    void Fill(Rgba colour, params Box[] boxes)
    {
        _quads.Clear();
        foreach (var box in boxes)
            _quads.Add(box.Min.X, box.Min.Y, box.Max.X, box.Max.Y);
        _quads.CopyTo(AddPainter(colour).Mesh!);
    }

    void Write(Rgba colour, Action addTexts)
    {
        _quads.Clear();
        addTexts();
        _quads.CopyTo(AddPainter(colour, _font.Glyphs).Mesh!);
    }

    /// <summary>Breaks what is too long for one line, if possible between words.</summary>
    IEnumerable<string> Fold(string text)
    {
        while (LengthOf(text) > (Width - 2 * Gap) * _unit)
        {
            var fitting = Enumerable.Range(1, text.Length - 1).Last(end => end == 1 || LengthOf(text[..end]) <= (Width - 2 * Gap) * _unit);
            var end = text.LastIndexOf(' ', fitting) is > 0 and var space ? space : fitting;
            yield return text[..end];
            text = text[end..].TrimStart();
        }
        yield return text;
    }

    float LengthOf(string text) => text.Sum(c => GlyphOf(c).Advance);

    /// <summary>Adds a line of text around its middle.</summary>
    void Add(string text, float x, float y)
    {
        x -= LengthOf(text) / 2;
        y -= _unit * 0.35f;
        foreach (var glyph in text.Select(GlyphOf))
        {
            _quads.Add(glyph, x, y);
            x += glyph.Advance;
        }
    }

    Glyph GlyphOf(char c) => _font.TryGlyph(c, _unit, FontLook.Normal, out var glyph) ? glyph : default;
}
