using injection;
using pellatrove.game.unitTest.behaviorPatterns;

namespace pellatrove.game.unitTest;

/// <summary>Lets the search for moves run while a move may be made.</summary>
public class InteractionCommandUnitTest : ICommand
{
    [Injected] protected HintsManager hintsManager;

    public virtual void execute()
    {
    }

    public virtual void activate() => hintsManager.startAnalyzeCombinations();

    public virtual void deactivate() => hintsManager.stopAnalyzeCombinations();
}
