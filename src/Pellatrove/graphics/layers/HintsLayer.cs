using pellatrove.game;

namespace pellatrove.graphics.layers;

/// <summary>Shows a possible move to a player who hesitates.</summary>
[NotBuiltYet]
public class HintsLayer
{
    /// <summary>Whether the stone moves because a hint points at it.</summary>
    public virtual bool hasHintAnimation(GameStone stone) => false;
}
