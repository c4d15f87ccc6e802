using pellatrove.game.core.controllers.conveyor;

namespace pellatrove.graphics;

/// <summary>Shows how belts move. The board has already changed.</summary>
public interface IConveyorsView
{
    void move(List<Conveyor> conveyors, Action onComplete);
}
