namespace pellatrove.domain;

/// <summary>The gift of one of the days in a row.</summary>
/// <param name="item">The name of a <see cref="Reward"/>.</param>
public class DailyBonusDayData(string? item, int count, int day)
{
    public string? item = item;
    public int count = count;
    public int day = day;
}
