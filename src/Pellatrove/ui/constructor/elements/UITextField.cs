using quorlin.text;

namespace pellatrove.ui.constructor.elements;

/// <summary>A text of a layout template.</summary>
public class UITextField(int width, int height, string? text, string fontName, float fontSize, uint color, bool bold = false)
    : TextField(width, height, text, fontName, fontSize, color, bold);
