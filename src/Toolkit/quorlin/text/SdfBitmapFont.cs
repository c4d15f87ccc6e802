/*
 * Draws text from a distance-field texture, with an optional glow or drop shadow, by giving each
 * field a paint from one of three material managers and a set of shader values. updateScale works
 * those values out from the laid out font size and the field's scale in the scene. applyStyle
 * calls it with the current scale, and the field's SdfTextFieldHelper calls it again once a frame
 * finds that scale changed.
 */
using System.Xml;
using Platform;
using quorlin.display;
using quorlin.textures;
using quorlin.utils;

namespace quorlin.text;

/// <summary>A font whose texture tells how far each pixel is from the glyph's edge, so that it is sharp at any size.</summary>
public class SdfBitmapFont : BitmapFont
{
    readonly MaterialManager mGlowMaterialManger;
    readonly MaterialManager mShadowMaterialManger;

    /// <summary>The widest glow, in the font's own pixels.</summary>
    float mOutline;

    public SdfBitmapFont(QuorlinTexture texture, string fontXml) : base(texture, fontXml, Quorlin.SHADER_FONT_SDF)
    {
        mGlowMaterialManger = createMaterials(Quorlin.SHADER_FONT_SDF, "GLOW");
        mShadowMaterialManger = createMaterials(Quorlin.SHADER_FONT_SDF, "DROP_SHADOW");
    }

    public override void updateMaterialForTextfield(TextField field)
    {
        var manager = field.mStyle?.type switch
        {
            TextStyle.STYLE_GLOW => mGlowMaterialManger,
            TextStyle.STYLE_SHADOW => mShadowMaterialManger,
            _ => mMaterialManger,
        };
        field.mRenderer.Paint = manager.getMaterialFor(field);
    }

    public override void addManagedTextfield(TextField field)
    {
        // The helper's EachFrame calls updateScale on this font, so the font is set before the
        // helper is enabled.
        field.mSdfHelper.setFont(this);
        field.mSdfHelper.Enabled = true;
    }

    public override void removeManagedTextfield(TextField field) => field.mSdfHelper.Enabled = false;

    /// <summary>How much larger than its own size something is seen, across.</summary>
    public static float getAbsoluteTargetScale(DisplayObject target) => target.mSceneNode.WorldScale.X;

    /// <summary>Keeps the edges sharp after a change of the field's size on screen.</summary>
    public void updateScale(TextField field, float globalScale)
    {
        field.mSdfHelper.mLastScale = globalScale;
        var fontScale = field.mRealFontSize / mSize;
        // A mirrored field has a negative scale, which would swap the two edges without Abs. Text
        // of size 20 with mSize 40, at scale 1, gives 0.5: softness is about 0.17 and the edge
        // runs from 0.33 to 0.67.
        var screenScale = fontScale * MathF.Abs(globalScale);
        var softness = 0.25f / (3 * screenScale);
        var (lower, upper) = (0.5f - softness, 0.5f + softness);
        var values = field.mProperty;
        values.Set("_EdgeParams", new Vec4(lower, upper, 2 * softness, 3));
        if (field.mStyle is { type: TextStyle.STYLE_GLOW } glow)
        {
            var reach = MathF.Min(0.5f, getReach(glow) / fontScale);
            setEffectEdge(values, lower - reach, upper - reach);
        }
        else if (field.mStyle is { type: TextStyle.STYLE_SHADOW } shadow)
        {
            var reach = getReach(shadow) / fontScale;
            // Decides where the upper edge goes: at 0 it drops by the reach like the lower one, at
            // 0.5 it stays, at 1 it rises by the reach. Blur 1 with strength 300 gives 0.5;
            // strength 0 skips the division and counts as 1.
            var fading = shadow.strength > 0 ? Math.Clamp(shadow.blur * 150 / shadow.strength, 0, 1) : 1;
            setEffectEdge(values, lower - reach, upper - reach * (1 - 2 * fading));
            values.Set("_EffectParams", getShift(shadow, screenScale));
        }
        field.mRenderer.SetValues(values);
    }

    public override void dispose()
    {
        base.dispose();
        mGlowMaterialManger.dispose();
        mShadowMaterialManger.dispose();
    }

    protected override void parseFontInfo(XmlReader info)
    {
        base.parseFontInfo(info);
        mOutline = readFloat(info, "outline") / mScale;
    }

    protected override float getXAdvanceFromStyle(TextStyle? style) =>
        style?.type == TextStyle.STYLE_GLOW ? MathF.Min(style.blur, mOutline) / 3 : 0;

    protected override void applyStyle(TextField field)
    {
        // Set before updateScale, whose closing SetValues hands the colour to the renderer along
        // with the edges.
        if (field.mStyle != null)
            field.mProperty.Set("_EffectColor", Color.toEngineColor(field.mStyle.color, 1));
        updateScale(field, getAbsoluteTargetScale(field));
    }

    /// <summary>
    /// The floors keep a wide reach from pushing the edges below zero: -0.2 and 0.05 become 0.01
    /// and 0.1, a band of 0.09.
    /// </summary>
    static void setEffectEdge(PaintValues values, float lower, float upper)
    {
        (lower, upper) = (MathF.Max(lower, 0.01f), MathF.Max(upper, 0.1f));
        values.Set("_EffectEdgeParams", new Vec4(lower, upper, upper - lower, 1));
    }

    /// <summary>How far an effect goes beyond the glyph's edge, as a difference of the texture's values.</summary>
    float getReach(TextStyle style) => mOutline > 0 ? MathF.Min(style.blur / mOutline, 1) * 0.25f : 0;

    /// <summary>Where the shadow's pixels are read. Further away other glyphs begin.</summary>
    Vec4 getShift(TextStyle style, float screenScale)
    {
        var furthest = MathF.Max(mOutline - style.blur, 0);
        var x = Math.Clamp(style.x / screenScale, -furthest, furthest);
        var y = Math.Clamp(style.y / screenScale, -furthest, furthest);
        var root = mTexture.concrateTexture ?? mTexture;
        // A shadow to the right shows what lies to the left of each pixel, hence the minus for x.
        return new Vec4(-x / root.width, y / root.height * mMaterialManger.getSharedMaterial().MainScale.Y, 0, 0);
    }
}
