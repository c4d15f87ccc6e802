namespace quorlin.filters;

/// <summary>Stands for a change of colours that isn't drawn.</summary>
public class ColorMatrixFilter : FragmentFilter
{
    public ColorMatrixFilter tint(uint color, float amount = 1) => this;
}
