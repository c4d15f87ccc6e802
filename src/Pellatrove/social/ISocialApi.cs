namespace pellatrove.social;

/// <summary>A social network: its players, friends and payments.</summary>
[NotBuiltYet]
public interface ISocialApi
{
    /// <summary>The network's short name, such as "FB".</summary>
    string? network { get; }
}
