namespace pellatrove.domain;

/// <summary>Brings the present of the day.</summary>
[NotBuiltYet]
public class DailyBonusHelper;
