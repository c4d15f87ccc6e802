/*
 * Draws an edited text into meshes for selection, characters and caret, and maps pointer positions
 * back to places in the text. Refresh calls Draw only when the state differs from what was drawn
 * last; Draw breaks the text into lines, scrolls to the caret and fills the meshes one after
 * another through the same _quads. The place and line queries answer from the lines of the last
 * Draw, so they need a Refresh first.
 */
namespace Platform;

/// <summary>How an open text field looks: its characters, the selection behind them and the blinking caret.</summary>
sealed class TextEntryPicture : Overlay
{
    const int GlyphSize = 40;
    const float BlinkSeconds = 0.5f;

    // Kept over all fields, or each would draw its glyphs anew.
    static DeviceFont? _font;

    readonly Painter _selection, _characters, _caret;
    readonly TextLines _lines = new();
    readonly float _scale, _lineHeight;
    Vec2 _size;
    int _topLine;
    (string Text, string Composed, int Caret, int Anchor, Vec2 Size) _drawn;
    double _since;

    internal TextEntryPicture(Rgba colour, float fontSize) : base("text entry")
    {
        _font ??= DeviceFont.Open("Arial", GlyphSize);
        // Glyphs are rendered at one size and scaled to the field: a font size of 20 gives 0.5.
        _scale = fontSize / GlyphSize;
        _lineHeight = _font.LineHeight * _scale;
        _selection = AddPainter(new Rgba(0.35f, 0.6f, 1, 0.4f));
        _characters = AddPainter(colour, _font.Glyphs);
        _caret = AddPainter(colour);
    }

    internal static void Reset() => _font = null;

    internal void Remove() => _node.Remove();

    internal void Move(Vec2 place, Vec2 size, Vec2 scale)
    {
        var corner = Eye.ToWorld(new Vec2(Surface.Width / 2 + place.X, Surface.Height / 2 - place.Y));
        _node.Place = new Vec3(corner.X, corner.Y);
        _node.Scale = new Vec3(scale.X, scale.Y, 1);
        _size = size;
    }

    internal bool Covers(Vec2 pointer)
    {
        var p = ToField(pointer);
        return p.X >= 0 && p.Y >= 0 && p.X <= _size.X && p.Y <= _size.Y;
    }

    /// <summary>The place in the text that is nearest to the pointer.</summary>
    internal int PlaceAt(Vec2 pointer)
    {
        var p = ToField(pointer);
        // Floor, unlike a bare cast, puts a pointer above the field on the line before _topLine:
        // -5 at a line height of 20 gives -1, not 0. Nearest clamps lines outside the text.
        return _lines.Nearest(_topLine + (int)MathF.Floor(p.Y / _lineHeight), p.X);
    }

    /// <summary>The place above (-1) or below (1) another.</summary>
    internal int PlaceInLine(int place, int step) => _lines.Nearest(_lines.LineOf(place) + step, _lines.Left(place));

    internal int LineStart(int place) => _lines.Start(_lines.LineOf(place));

    internal int LineEnd(int place) => _lines.End(_lines.LineOf(place));

    /// <summary>Arranges the text anew when anything changed, and lets the caret blink.</summary>
    internal void Refresh(TextBuffer buffer, string composed)
    {
        var now = (buffer.Text, composed, buffer.Caret, buffer.Anchor, _size);
        if (now != _drawn)
        {
            _drawn = now;
            _since = Clock.SinceStart;
            Draw(buffer, composed);
        }
        // A change resets _since, so the caret shows at once: after 0.7 seconds the count is 1 and
        // it is hidden, after 1.2 it is 2 and shown again.
        _caret.Enabled = (int)((Clock.SinceStart - _since) / BlinkSeconds) % 2 == 0;
    }

    void Draw(TextBuffer buffer, string composed)
    {
        var text = buffer.Text.Insert(buffer.Caret, composed);
        var caret = buffer.Caret + composed.Length;
        _font!.Render(text, GlyphSize, FontLook.Normal);
        _lines.Arrange(text, _size.X, c => GlyphOf(c).Advance * _scale);
        // Needs the lines from Arrange and has to precede the drawing, since IsVisible and Top
        // depend on _topLine.
        ScrollTo(_lines.LineOf(caret));
        DrawCharacters(text);
        if (composed == "")
            DrawSelection(buffer.SelectionStart, buffer.SelectionEnd);
        else
            DrawSelection(buffer.Caret, caret);
        DrawCaret(caret);
    }

    /// <summary>
    /// At least one, or the lower bound in ScrollTo would exceed the upper one and Math.Clamp would
    /// throw.
    /// </summary>
    int VisibleLines => Math.Max(1, (int)(_size.Y / _lineHeight));

    void ScrollTo(int line) => _topLine = Math.Clamp(_topLine, line - VisibleLines + 1, line);

    bool IsVisible(int line) => line >= _topLine && line < _topLine + VisibleLines;

    float Top(int line) => (_topLine - line) * _lineHeight;

    void DrawCharacters(string text)
    {
        _quads.Clear();
        for (var i = 0; i < text.Length; i++)
        {
            var line = _lines.LineOf(i);
            if (IsVisible(line))
                _quads.Add(GlyphOf(text[i]), _lines.Left(i), Top(line) - GlyphSize * _scale, _scale);
        }
        _quads.CopyTo(_characters.Mesh!);
    }

    /// <summary>
    /// An empty range skips the loop but is still copied, to replace the former marking. A longer
    /// one gets a quad for each visible line, cut to that line's Start and End.
    /// </summary>
    void DrawSelection(int start, int end)
    {
        _quads.Clear();
        for (var line = _lines.LineOf(start); start < end && line <= _lines.LineOf(end); line++)
        {
            if (!IsVisible(line))
                continue;
            var left = _lines.Left(Math.Max(start, _lines.Start(line)));
            var right = _lines.Left(Math.Min(end, _lines.End(line)));
            _quads.Add(left, Top(line) - _lineHeight, right, Top(line));
        }
        _quads.CopyTo(_selection.Mesh!);
    }

    void DrawCaret(int place)
    {
        var line = _lines.LineOf(place);
        var width = MathF.Max(1, GlyphSize * _scale / 16);
        _quads.Clear();
        _quads.Add(_lines.Left(place), Top(line) - _lineHeight, _lines.Left(place) + width, Top(line));
        _quads.CopyTo(_caret.Mesh!);
    }

    Glyph GlyphOf(char c) => _font!.TryGlyph(c, GlyphSize, FontLook.Normal, out var glyph) ? glyph : default;

    /// <summary>From the surface's pixels to the field's own space, y down.</summary>
    Vec2 ToField(Vec2 pointer)
    {
        var p = _node.ToLocal(Eye.ToWorld(pointer));
        return new Vec2(p.X, -p.Y);
    }
}
