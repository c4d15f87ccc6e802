namespace quorlin.filters;

/// <summary>Stands for a glow that isn't drawn.</summary>
public class BlurFilter : FragmentFilter
{
    public static BlurFilter createGlow(uint color = 0, float alpha = 1, float blur = 1, float resolution = 0.5f) => new();
}
