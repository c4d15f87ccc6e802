namespace pellatrove.game.controllers;

/// <summary>Lets the character on the board leave it, and come back.</summary>
[NotBuiltYet]
public class CharacterController
{
    /// <summary>Answers how long it takes, in seconds.</summary>
    public virtual float characterIn() => 0;

    /// <inheritdoc cref="characterIn"/>
    public virtual float characterOut() => 0;
}
