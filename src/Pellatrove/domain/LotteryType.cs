namespace pellatrove.domain;

/// <summary>The kinds of the lottery.</summary>
public static class LotteryType
{
    public const string FAST = "Fast";
    public const string DAILY = "Daily";
    public const string WEEKLY = "Weekly";

    public static string? getTypeFromId(int id) => id switch
    {
        0 => WEEKLY,
        1 => DAILY,
        2 => FAST,
        _ => null,
    };
}
