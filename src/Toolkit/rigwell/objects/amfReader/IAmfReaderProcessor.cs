namespace rigwell.objects.amfReader;

/// <summary>Takes what is in an object or array while it is read.</summary>
public interface IAmfReaderProcessor
{
    /// <summary>Must read exactly one value: the member's.</summary>
    void onKeyFound(string key);

    /// <summary>Must read exactly so many values: the elements.</summary>
    void onArrayFound(int length);
}
