using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>Shows how the start boosters come onto the board.</summary>
public interface IStartBoostersView
{
    /// <param name="combinations">What each booster does. The view says when, and from where.</param>
    /// <param name="explode">Starts them all; called once, never before this returns.</param>
    void drop(List<Combination> combinations, Action explode);
}
