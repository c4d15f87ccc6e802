using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>Shows how stones climb past others. They stand where they have arrived already.</summary>
public interface IClimbView
{
    /// <param name="onArrived">Comes later, never at once.</param>
    void climb(List<GameStone> stones, Action onArrived);
}
