using injection;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.state;
using Pollywink.Tests.state;
using vantex.events;
using Xunit;

namespace Pollywink.Tests;

public class QuickMoveTests
{
    /// <summary>A lesson that opened the board meanwhile would let two moves run into each other.</summary>
    [Fact]
    public void WhoMovesBeforeTheLessonBeginsHasHisMoveFirst()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 0], 1);
        Repository.getInstance().selectedLevel = LevelName.of(2);
        game.states.manualStateRequest(GameState.LEVEL_STATE, new GameStateData { addLevel = true });
        game.waitUntil(game.states.isStateStarted);
        Assert.Equal(GameState.TUTORIAL_LEVEL, game.states.currentState!.stateName);

        var level = ((LevelState)game.states.currentState).injector!;
        List<string> heard = [];
        foreach (var type in new[] { GameEvent.MOVE_BEGIN, GameEvent.ACTIVATE_INTERACTION, GameEvent.CYCLE_END })
            level.Get<IEventDispatcher>().addEventListener(type, @event => heard.Add(@event.type), priority: 1);
        Mouse.move(level);
        game.waitUntil(() => heard.Contains(GameEvent.CYCLE_END));
        Assert.Equal([GameEvent.MOVE_BEGIN, GameEvent.CYCLE_END], heard.Take(2));
    }
}
