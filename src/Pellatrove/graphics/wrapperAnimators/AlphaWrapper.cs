namespace pellatrove.graphics.wrapperAnimators;

/// <summary>A stone that fades from what it is to another alpha.</summary>
public record AlphaWrapper(StoneWrapper wrapper, float alphaTo)
{
    public float alphaFrom { get; } = wrapper.alpha;
    public float alphaDiff => alphaTo - alphaFrom;
}
