namespace pellatrove.graphics.wrapperAnimators;

/// <summary>A stone that fades from what it is to another alpha.</summary>
public class AlphaWrapper(StoneWrapper wrapper, float alphaTo)
{
    public StoneWrapper wrapper { get; } = wrapper;
    public float alphaTo { get; } = alphaTo;
    public float alphaFrom { get; } = wrapper.alpha;
    public float alphaDiff => alphaTo - alphaFrom;
}
