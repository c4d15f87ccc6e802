using pellatrove.game;
using vantex.events;

namespace pellatrove.graphics.effects;

/// <summary>Asks for an effect on a cell.</summary>
public class EffectEvent(ConcreteEffect effectId, int posX, int posY, int level = 1) : Event(SHOW_EFFECT)
{
    public const string SHOW_EFFECT = "showEffect";

    public virtual ConcreteEffect effectId => effectId;
    public virtual int posX => posX;
    public virtual int posY => posY;
    public virtual int level => level;
}
