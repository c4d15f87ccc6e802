namespace rigwell.objects;

/// <summary>What the colours of a picture are multiplied by; 1 leaves them as they are.</summary>
public class ColorTransformLite
{
    public float alphaMultiplier = 1;
    public float redMultiplier = 1;
    public float greenMultiplier = 1;
    public float blueMultiplier = 1;

    /// <summary>The tint as 0xRRGGBB.</summary>
    public int color => ((int)(redMultiplier * 255) << 16) + ((int)(greenMultiplier * 255) << 8) + (int)(blueMultiplier * 255);
}
