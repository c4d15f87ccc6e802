namespace pellatrove.domain;

/// <summary>The gift of one of the days in a row.</summary>
/// <param name="item">The name of a <see cref="Reward"/>.</param>
public record DailyBonusDayData(string? item, int count, int day);
