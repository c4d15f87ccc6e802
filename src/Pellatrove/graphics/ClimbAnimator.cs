using injection;
using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;

namespace pellatrove.graphics;

/// <summary>Shows stones climb, and those that they climb past sink.</summary>
public class ClimbAnimator : IClimbView
{
    /// <summary>Seconds of a step.</summary>
    protected const float STEP = 0.3f;

    const string MOVE = "_move";

    [Injected] protected SwapAnimator _swapAnimator;
    [Injected] protected StoneLayer _stoneLayer;
    [Injected] protected CellsLayer _cellsLayer;

    public virtual void climb(List<GameStone> stones, Action onArrived)
    {
        var showing = new Showing(this, "A climbing stone", onArrived);
        foreach (var stone in stones)
        {
            _stoneLayer.getStoneWrapper(stone)?.view?.playAnimation(new PlayAnimationData(MOVE, 0));
            moveTween(showing, stone);
        }
        // Stones above each other all pass the same one, which sinks below the last.
        var passed = stones.Select(stone => stone.motionSwaps![0].getNextCell().getStone()).OfType<GameStone>();
        foreach (var stone in passed.Except(stones))
            if (stone.stoneType != StoneType.EMPTY) moveTween(showing, stone);
        showing.begun();
    }

    void moveTween(Showing showing, GameStone stone) => showing.play(STEP, ended =>
        _swapAnimator.moveStone(stone, _stoneLayer.getPoint(stone), _cellsLayer.getPoint(stone.posX, stone.posY), STEP, ended));
}
