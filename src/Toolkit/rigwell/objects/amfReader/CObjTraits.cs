namespace rigwell.objects.amfReader;

/// <summary>The members that all objects of one kind have.</summary>
/// <param name="dyn">Whether each may have more.</param>
public record CObjTraits(List<string> keys, bool dyn);
