namespace pellatrove.game;

/// <summary>Finds the blockers that an explosion next to them damages.</summary>
[NotBuiltYet]
public class BarrierExploder;
