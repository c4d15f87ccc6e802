namespace pellatrove.game.stones;

/// <summary>A stone that stays in its place.</summary>
public class FixedStoneInfo : StoneInfo
{
    public override bool isMovable() => false;
}

/// <summary>A net without a stone under it.</summary>
public class EmptyNetStoneInfo : FixedStoneInfo;

public class FishStoneInfo : FixedStoneInfo;

public class HornStoneInfo : FixedStoneInfo;

public class InkwellStoneInfo : FixedStoneInfo;

public class PlateStoneInfo : FixedStoneInfo;

public class WaterStoneInfo : FixedStoneInfo;
