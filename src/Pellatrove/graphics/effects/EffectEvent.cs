using pellatrove.game;
using vantex.events;

namespace pellatrove.graphics.effects;

/// <summary>Asks for an effect on a cell.</summary>
public class EffectEvent(ConcreteEffect effectId, int posX, int posY, int level = 1) : Event(SHOW_EFFECT)
{
    public const string SHOW_EFFECT = "showEffect";

    public ConcreteEffect effectId { get; } = effectId;
    public int posX { get; } = posX;
    public int posY { get; } = posY;
    public int level { get; } = level;
}
