namespace pellatrove.game;

/// <summary>Decides which bonus stone a match creates.</summary>
[NotBuiltYet]
public class BonusCollector;
