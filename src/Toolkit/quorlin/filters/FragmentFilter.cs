namespace quorlin.filters;

/// <summary>What a display object's filter slot takes. No filter changes what is drawn.</summary>
public class FragmentFilter
{
    public void dispose() { }
}
