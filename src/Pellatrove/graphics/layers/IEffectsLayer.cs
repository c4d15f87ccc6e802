using corvant;
using pellatrove.game;

namespace pellatrove.graphics.layers;

/// <summary>What flies over the board.</summary>
public interface IEffectsLayer
{
    /// <summary>Plays an effect on a cell and gives the seconds that it lasts.</summary>
    float showConcreteEffect(ConcreteEffect concreteEffect, int pX, int pY, int level = 1, Direction? direction = null);

    /// <summary>A star that flies from the panel of moves to a stone, once somebody plays it.</summary>
    TweenLite showStarFromPanel(GameStone stone, double speed, Action? callback);
}
