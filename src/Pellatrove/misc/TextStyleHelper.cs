using quorlin.text;

namespace pellatrove.misc;

/// <summary>Makes the glows and shadows of texts. They are always at full strength.</summary>
public static class TextStyleHelper
{
    const float STRENGTH = 2000;

    public static TextStyle createGlow(float size, float strength, uint color) =>
        new() { type = TextStyle.STYLE_GLOW, blur = size, strength = STRENGTH, color = color };

    public static TextStyle createShadow(float offsetX, float offsetY, float strength, uint color) =>
        new() { type = TextStyle.STYLE_SHADOW, x = offsetX, y = offsetY, strength = STRENGTH, color = color };
}
