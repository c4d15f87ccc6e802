using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game.camera;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.state;
using Platform;
using pollywink.state;
using Xunit;

namespace Pollywink.Tests.state;

public class FlightOverTheBoardTests
{
    /// <summary>Also when the level is tried again, where the thief doesn't come a second time.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALargeLevelIsShownBeforeItBegins(bool isTriedAgain)
    {
        using var game = new PlayedGame();
        game.states.addState(typeof(LargeLevel));
        Repository.getInstance().selectedLevel = "lvl9";
        LargeLevel.hasThief = isTriedAgain;
        // A level that is played back has no lesson.
        game.states.manualStateRequest(GameState.LEVEL_STATE, new GameStateData { replaySeed = 1, reload = isTriedAgain });
        game.waitUntil(game.states.isStateStarted);
        var level = (LargeLevel)game.states.currentState!;
        var board = level.getGameField()!;
        Assert.Equal(-4 * CellsLayer.CELL_SIZE, board.fieldAnimationY);
        Assert.False(board.field.active);
        level.news.Clear();

        game.wait(FieldWrapper.PREVIEW_DELAY + 4 * CellsLayer.CELL_SIZE / FieldWrapper.PIXES_PER_SECOND + 0.1f);
        Assert.Equal(0, board.fieldAnimationY);
        Assert.Equal([GameEvent.ACTIVATE_INTERACTION, GameEvent.FALL_STONES_ON_START, GameEvent.LEVEL_PREVIEW_FINISH], level.news);
        Assert.Empty(Host.Faults);
    }

    /// <summary>The ninth level, of which five rows are seen at a time.</summary>
    public sealed class LargeLevel : PollywinkLevelState
    {
        public new const string STATE_NAME = LEVEL_STATE;

        public static bool hasThief;

        public readonly List<string> news = [];

        public override void initField()
        {
            _dataSources.isEvilHandEnabled = hasThief;
            _dataSources.levelSize = new LevelSizeDataSource(9, 9, 9, 5);
            _dataSources.cameras = new CamerasDataSource("default", true, null, [new CameraItem(4, 2), new CameraItem(4, 6)]);
            base.initField();
        }

        public override void start()
        {
            foreach (var type in new[] { GameEvent.ACTIVATE_INTERACTION, GameEvent.FALL_STONES_ON_START, GameEvent.LEVEL_PREVIEW_FINISH })
                _ed.addEventListener(type, @event => news.Add(@event.type));
            base.start();
        }
    }
}
