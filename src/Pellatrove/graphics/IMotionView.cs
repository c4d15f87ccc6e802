using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>Shows how stones travel. They stand where they have arrived already.</summary>
public interface IMotionView
{
    /// <param name="onArrived">Comes later, never at once.</param>
    void travel(List<GameStone> stones, Action onArrived);
}
