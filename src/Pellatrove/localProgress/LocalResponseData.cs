namespace pellatrove.localProgress;

/// <summary>A kept answer, and the digest by which one sees whether it is whole.</summary>
public record LocalResponseData(string hash, string json);
