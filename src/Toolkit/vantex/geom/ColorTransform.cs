namespace vantex.geom;

/// <summary>Multipliers and offsets for the four channels of a colour.</summary>
public class ColorTransform
{
    public float alphaMultiplier = 1;
    public float alphaOffset;
    public float blueMultiplier = 1;
    public float blueOffset;
    public float greenMultiplier = 1;
    public float greenOffset;
    public float redMultiplier = 1;
    public float redOffset;

    /// <summary>Adds the multipliers of the other transform; the offsets stay.</summary>
    public virtual void concat(ColorTransform second)
    {
        redMultiplier += second.redMultiplier;
        greenMultiplier += second.greenMultiplier;
        blueMultiplier += second.blueMultiplier;
        alphaMultiplier += second.alphaMultiplier;
    }

    /// <summary>The three colour offsets as 0xRRGGBB. Setting it makes every colour this one; alpha stays.</summary>
    public int color
    {
        get => ((int)redOffset << 16) | ((int)greenOffset << 8) | (int)blueOffset;
        set
        {
            redOffset = (value >> 16) & 0xFF;
            greenOffset = (value >> 8) & 0xFF;
            blueOffset = value & 0xFF;
            redMultiplier = greenMultiplier = blueMultiplier = 0;
        }
    }
}
