using injection;
using pellatrove.game.events;
using pellatrove.game.hero;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>Lets the character on the board leave it while something large plays there, and come back. In a fight he stays.</summary>
public class CharacterController
{
    const float IN = 0.5f, OUT = 1.1f;

    [Injected] protected FieldBuilderDO _builderDO;
    [Injected] protected IEventDispatcher _ed;

    /// <summary>Answers how long it takes, in seconds.</summary>
    public virtual float characterIn() => play(HeroState.CHARACTER_IN, IN);

    /// <inheritdoc cref="characterIn"/>
    public virtual float characterOut() => play(HeroState.CHARACTER_OUT, OUT);

    float play(StateDescription state, float seconds)
    {
        if (_builderDO.gameModeBossFight || _builderDO.gameModeBossAI) return 0;

        _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, state));
        return seconds;
    }
}
