namespace rigwell.objects.amfReader;

/// <summary>What a stream has written out once and may refer to later.</summary>
public class CRefTable
{
    public readonly List<string> str = [];
    public readonly List<CObjTraits> ot = [];
}
