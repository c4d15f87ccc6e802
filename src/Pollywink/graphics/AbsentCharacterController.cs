using pellatrove.game.controllers;

namespace pollywink.graphics;

/// <summary>Nobody stands on the boards of this game: nothing waits for him.</summary>
public class AbsentCharacterController : CharacterController
{
    public override float characterIn() => 0;
    public override float characterOut() => 0;
}
