using System.Collections.Generic;
using vantex.events;

namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>Finds the best move while the player thinks, by trying all of them on the board.</summary>
[NotBuiltYet]
public class HintsManager : EventDispatcher
{
    /// <summary>Starts the stream from which simulated moves draw.</summary>
    public virtual void setSeed(uint seed)
    {
    }

    public virtual void startAnalyzeCombinations()
    {
    }

    public virtual void stopAnalyzeCombinations()
    {
    }

    /// <summary>None before the end of the search, and without any move.</summary>
    public virtual Combination? getBestCombination() => null;

    /// <summary>The possible moves.</summary>
    public virtual List<Combination>? getCombinations() => null;

    /// <summary>Remembers what kind of move the player has made.</summary>
    public virtual void analyze(Combination? combination)
    {
    }
}
