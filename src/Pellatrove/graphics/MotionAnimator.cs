using injection;
using pellatrove.configurations;
using pellatrove.game;
using pellatrove.graphics.layers;

namespace pellatrove.graphics;

/// <summary>Shows all stones travel at the same time, each at its own pace.</summary>
public class MotionAnimator : IMotionView
{
    [Injected] protected IInjector _injector;
    [Injected] protected IGameConstants _gameConstants;
    [Injected] protected StoneLayer _stoneLayer;

    /// <summary>How each stone has travelled last: it may still be in a portal.</summary>
    protected readonly Dictionary<GameStone, MotionMove> _moves = [];

    public virtual void travel(List<GameStone> stones, Action onArrived)
    {
        _stoneLayer.zSortStones(stones);
        var showing = new Showing(this, "The way of a travelling stone", onArrived);
        foreach (var stone in stones)
        {
            _moves.GetValueOrDefault(stone)?.arrive();
            var move = _moves[stone] = (MotionMove)Activator.CreateInstance(_gameConstants.moveClass, stone)!;
            _injector.injectInto(move);
            showing.play(move.longest, move.start);
        }
        showing.begun();
    }
}
