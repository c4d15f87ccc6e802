namespace pellatrove.game.controllers;

/// <summary>A rule that is not built yet and therefore never acts.</summary>
[NotBuiltYet]
public abstract class MechanicToCome : CycleEndMechanicBase
{
    public override bool permitExecute(int levelState) => false;

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic() => null;
}
