/*
 * Follows a lost level from the report to the dialog: GameLoseCommand announces the loss, puts up
 * the wait screen and opens the retry dialog when the answer comes. The test hands the answer to
 * onLevelEndedLose itself, so no server is needed. Event listeners and the Dialogs double write
 * into one log, which lets the test check the order across both. Host, Repository and ApiConnector
 * are shared by the whole process, so what a case sets there is undone in Dispose.
 */
using com.morvane.pellatrove.analytics.commands;
using injection;
using pellatrove.domain;
using pellatrove.game.events;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.state;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using vantex.events;
using Xunit;

namespace pellatrove.game.commands;

public sealed class GameLoseCommandTests : IDisposable
{
    readonly Dialogs _dialogs = new();

    public GameLoseCommandTests()
    {
        // The report is signed.
        var shipped = new MemoryShippedFiles();
        shipped.Add("integrityKey.txt", "012345678901234567890123456789");
        Host.Shipped = shipped;
    }

    /// <summary>
    /// Runs after each case. Without the clean, a "level_failed" from one case could still stand
    /// when the offline case expects null.
    /// </summary>
    public void Dispose()
    {
        ApiConnector.getInstance().destroy();
        Repository.getInstance().levelResult.clean();
        Host.Reset();
    }

    /// <summary>The player always gets the dialog, but only a server that answers has a result.</summary>
    [Theory]
    [InlineData("""{"response": {"ended": {}}}""", "level_failed")]
    [InlineData("""{"error": "offline"}""", null)]
    public void aLostLevelIsReportedAndThenShown(string answer, string? result)
    {
        var state = new Level();
        var level = new TestLevel("R", _dialogs, new States(state));
        // Level and state need each other: the level takes the state as a service, and only then
        // is there an injector to give to the state.
        state.own = level.get<IInjector>();
        foreach (var type in new[] { AnalyticsEvent.FAIL_LEVEL, HeroEvent.PLAY })
            level.get<IEventDispatcher>().addEventListener(type, news => _dialogs.log.Add(news.type));

        var command = state.own.instantiateUnmapped<GameLoseCommand>();
        command.execute();
        Assert.Equal(["failLevel", "play", "wait True"], _dialogs.log);
        // Cleared so that the next check sees only what the answer brings about.
        _dialogs.log.Clear();
        command.onLevelEndedLose(JsonExtension.jsonToDictionary(answer)!);
        Assert.Equal(["wait False", "RetryDialog"], _dialogs.log);
        Assert.Equal(result, Repository.getInstance().levelResult.result);
        Assert.False(Assert.IsType<LevelLoseWindowParams>(_dialogs.param).sendEndLevel);
    }

    class Level : LevelState
    {
        public IInjector own;
        public override IInjector injector => own;
    }

    class States(LevelState state) : StateManager
    {
        public override GameState currentState => state;
    }

    class Dialogs : TestDialogs
    {
        public readonly List<string> log = [];
        public DialogWindowParams? param;

        /// <summary>
        /// A bool is written as True or False, hence the capitals in the expected log.
        /// </summary>
        public override void setWaitScreenVisible(bool visible, bool withLoader = false, bool withBackground = true) =>
            log.Add($"wait {visible}");

        public override void createWindow(string name, DialogWindowParams? param = null, bool top = false)
        {
            log.Add(name);
            // Keeps the parameters of the last window, so that the test can look into them after
            // the call.
            this.param = param;
        }
    }
}
