namespace pellatrove.domain;

/// <summary>One of the steps in which a level gets easier for a player who keeps losing it.</summary>
public class EaseData(string key, int r, int c1, int c2, string t1, string t2, int sm)
{
    /// <summary>Any stone kind.</summary>
    public const string ANY_TYPE = "any";

    public const string LOW = "low";
    public const string MEDIUM = "medium";
    public const string HIGH = "high";
    public const string MEGA = "mega";
    public const string GIGA = "giga";

    public static readonly List<string> TYPES_EASE = [LOW, MEDIUM, HIGH, MEGA, GIGA];

    public string key { get; } = key;

    /// <summary>The step holds from this many lost attempts in a row.</summary>
    public int r { get; } = r;

    /// <summary>What the weights of the two favoured stone kinds become, in percent.</summary>
    public int c1 { get; } = c1;
    public int c2 { get; } = c2;

    /// <summary>The names of the two kinds.</summary>
    public string t1 { get; } = t1;
    public string t2 { get; } = t2;

    /// <summary>The move from which the step holds, counted from 1.</summary>
    public int sm { get; } = sm;
}
