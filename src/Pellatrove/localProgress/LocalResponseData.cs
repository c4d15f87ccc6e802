namespace pellatrove.localProgress;

/// <summary>A kept answer, and the digest by which one sees whether it is whole.</summary>
public class LocalResponseData(string hash, string json)
{
    public readonly string hash = hash;
    public readonly string json = json;
}
