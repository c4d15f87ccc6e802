namespace Platform;

/// <summary>The console's picture: the newest lines of the log above the one in which the tester types.</summary>
sealed class LogPanel : Overlay
{
    const int FontSize = 16;
    const float Margin = 8;

    static readonly Rgba _background = new(0.05f, 0.05f, 0.1f, 0.85f);

    readonly IReadOnlyCollection<(LogKind Kind, string Text)> _log;
    readonly TextEntry _entry;
    readonly DeviceFont _font = DeviceFont.Open("Arial", FontSize);
    readonly TextLines _lines = new();
    readonly Painter _back;
    readonly Dictionary<LogKind, Painter> _texts;
    (int Width, int Height) _size;
    bool _changed = true;

    internal LogPanel(IReadOnlyCollection<(LogKind Kind, string Text)> log, TextEntry entry) : base("console")
    {
        (_log, _entry) = (log, entry);
        _back = AddPainter(_background);
        _texts = Enum.GetValues<LogKind>().ToDictionary(static kind => kind, kind => AddPainter(ColourOf(kind), _font.Glyphs));
        Refresh();
    }

    internal bool Removed => _node.Removed;

    float Width => _size.Width - 2 * Margin;

    internal void Remove()
    {
        _node.Remove();
        _font.Remove();
    }

    internal void Change() => _changed = true;

    internal void Refresh()
    {
        var corner = Eye.ToWorld(new Vec2(0, Surface.Height));
        _node.Place = new Vec3(corner.X, corner.Y);
        if (_size != (Surface.Width, Surface.Height))
            FitSurface();
        if (!_changed)
            return;
        _changed = false;
        Draw();
    }

    static Rgba ColourOf(LogKind kind) => kind switch
    {
        LogKind.Info => Rgba.White,
        LogKind.Warning => new Rgba(1, 0.85f, 0.4f),
        _ => new Rgba(1, 0.5f, 0.5f),
    };

    void FitSurface()
    {
        _size = (Surface.Width, Surface.Height);
        _changed = true;
        _quads.Clear();
        _quads.Add(0, 0, _size.Width, _size.Height);
        _quads.CopyTo(_back.Mesh!);
        _entry.Show(new Vec2(Margin - _size.Width / 2, Margin + _font.LineHeight - _size.Height / 2),
            new Vec2(Width, _font.LineHeight), Vec2.One, Rgba.White, FontSize, _entry.Text);
    }

    void Draw()
    {
        _font.Render(string.Concat(_log.Select(static line => line.Text)), FontSize, FontLook.Normal);
        foreach (var (kind, painter) in _texts)
        {
            _quads.Clear();
            DrawLines(kind);
            _quads.CopyTo(painter.Mesh!);
        }
    }

    /// <summary>Places all lines from the newest up, and draws those of one kind.</summary>
    void DrawLines(LogKind drawn)
    {
        var top = 2f * Margin + _font.LineHeight;
        foreach (var (kind, text) in _log.Reverse())
        {
            _lines.Arrange(text, Width, c => GlyphOf(c).Advance);
            top += _lines.Count * _font.LineHeight;
            if (top > _size.Height)
                return;
            if (kind == drawn)
                DrawText(text, top);
        }
    }

    void DrawText(string text, float top)
    {
        for (var i = 0; i < text.Length; i++)
            _quads.Add(GlyphOf(text[i]), Margin + _lines.Left(i), top - _lines.LineOf(i) * _font.LineHeight - FontSize);
    }

    Glyph GlyphOf(char c) => _font.TryGlyph(c, FontSize, FontLook.Normal, out var glyph) ? glyph : default;
}
