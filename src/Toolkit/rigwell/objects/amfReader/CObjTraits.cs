using System.Collections.Generic;

namespace rigwell.objects.amfReader;

/// <summary>The members that all objects of one kind have.</summary>
/// <param name="dyn">Whether each may have more.</param>
public class CObjTraits(List<string> keys, bool dyn)
{
    public readonly List<string> keys = keys;
    public readonly bool dyn = dyn;
}
