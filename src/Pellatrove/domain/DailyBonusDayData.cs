namespace pellatrove.domain;

/// <summary>The gift of one of the days in a row.</summary>
[NotBuiltYet]
public class DailyBonusDayData;
