namespace pellatrove.game.requirements.checkers;

/// <summary>Stones of a kind to destroy.</summary>
public class StoneChecker() : CounterChecker(RequirementTypes.STONE)
{
    public override string? subType(LevelRequirement requirement) => requirement.getStone();

    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        stone.stoneType.name == requirement.getStone();
}

/// <summary>Fish to free.</summary>
public class FishChecker() : CounterChecker(RequirementTypes.FISH)
{
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        stone.getStoneType() == StoneType.FISH;
}

/// <summary>Marked stones to destroy.</summary>
public class MarkChecker() : CounterChecker(RequirementTypes.MARK)
{
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) => stone.mark;
}

/// <summary>Colours for flowers to collect.</summary>
public class FlowerChecker() : CounterChecker(RequirementTypes.FLOWER)
{
    protected override string counterKey(LevelRequirement requirement) => LevelCounter.FLOWER_DECREMENT;

    public override string? subType(LevelRequirement requirement) => requirement.getSubType();

    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        stone.getStoneType() == StoneType.FLOWER;

    public static int getDestroyed(LevelRequirement requirement, LevelCounter counter) =>
        counter.getValue(LevelCounter.FLOWER_DECREMENT);
}

/// <summary>Travelling stones to bring into a portal.</summary>
public class MotionInPortalChecker() : CounterChecker(RequirementTypes.MOTION_IN_PORTAL)
{
    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        stone.getStoneType() == StoneType.MOTION;
}

/// <summary>Stones to destroy or collect that carry the effect by which the goal's subtype calls them.</summary>
public abstract class DestroyChecker(string requirementType) : CounterChecker(requirementType)
{
    public override string? subType(LevelRequirement requirement) => requirement.getSubType();

    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) =>
        stone.effect.name == requirement.getSubType();
}

/// <summary>Milk to collect.</summary>
public class MilkChecker() : DestroyChecker(RequirementTypes.MILK);

/// <summary>Travelling stones to bring to the end of their road.</summary>
public class MotionSubChecker() : DestroyChecker(RequirementTypes.MOTION_BY_TYPE)
{
    public static int getDestroyed(LevelRequirement requirement, LevelCounter counter) =>
        requirement.getSubType() is { } effect ? counter.getValue(effect) : 0;
}
