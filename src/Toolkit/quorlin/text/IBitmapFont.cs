namespace quorlin.text;

/// <summary>A font that can put a text into a text field's mesh.</summary>
public interface IBitmapFont
{
    /// <summary>The name under which it is registered unless another is given.</summary>
    string name { get; }

    void dispose();

    /// <summary>Whether it can show every character.</summary>
    bool hasChars(string? text);

    /// <summary>Chooses the paint that suits the field's style and how it is drawn now.</summary>
    void updateMaterialForTextfield(TextField field);

    /// <summary>The field uses this font from now on.</summary>
    void addManagedTextfield(TextField field);

    void removeManagedTextfield(TextField field);

    /// <summary>Lays the text out in a box and replaces the field's mesh.</summary>
    /// <param name="xAlign">How far the box's left side lies to the left of the field's origin.</param>
    /// <param name="yAlign">How far the box's top lies above it.</param>
    /// <param name="fontSize">Below 0 a multiple of the font's own size.</param>
    /// <param name="autoScale">Takes a smaller size when the text doesn't fit.</param>
    /// <param name="kerning">No font has closer pairs of letters so far.</param>
    /// <param name="leading">Added between lines, in the font's own pixels.</param>
    /// <param name="lineHeight">0 for the font's own.</param>
    void fillTextField(
        TextField field, float width, float height, float xAlign, float yAlign, string text, float fontSize,
        string hAlign, string vAlign, bool autoScale, bool kerning, float leading, float lineHeight);
}
