using System.Collections.Generic;
using injection;
using pellatrove.game.core.controllers.platform;

namespace pellatrove.game.core.controllers.swapblock.activation;

/// <summary>Lets fences go on after a number of moves. The level's counters keep how long they have waited.</summary>
public class SwapblockPeriodicalActivationChecker
{
    [Injected] protected LevelCounter _counter;

    int moves => _counter.getValue(LevelCounter.MOVE_COUNT) + _counter.getValue(LevelCounter.AI_MOVE_COUNT);

    public virtual bool check(Swapblock block)
    {
        block.backward = isBackward(block);
        var period = block.backward
            ? getPeriod(block, LevelCounter.SWAPBLOCK_MOVED_BACK, block.data.backwardPeriod)
            : getPeriod(block, LevelCounter.SWAPBLOCK_MOVED, block.data.period);
        return moves - _counter.getValue(LevelCounter.SWAPBLOCK_PERIOD + block.key) >= period;
    }

    /// <summary>It has moved, or had its turn in vain.</summary>
    public virtual void moved(Swapblock block)
    {
        _counter.setCounterValue(LevelCounter.SWAPBLOCK_PERIOD + block.key, moves);
        var way = block.backward ? LevelCounter.SWAPBLOCK_MOVED_BACK : LevelCounter.SWAPBLOCK_MOVED;
        _counter.addCounterValue(way + block.key, 1);
    }

    /// <summary>Only fences that have waiting times of their own for it have a way back.</summary>
    public virtual bool isBackward(Swapblock block)
    {
        var steps = block.pathCells.Count - 1;
        return block.data is { typeMove: TypeMove.FORWARD_BACKWARD, backwardPeriod.Count: > 0 }
            && steps > 0 && block.movedCount / steps % 2 == 1;
    }

    /// <summary>The waiting times take turns.</summary>
    public virtual int getPeriod(Swapblock block, string counterId, List<int> periods) =>
        periods.Count == 0 ? 0 : periods[_counter.getValue(counterId + block.key) % periods.Count];
}
