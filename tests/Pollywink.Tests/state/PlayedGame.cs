using dorrel.console;
using pellatrove.domain;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.windows.@base;
using Platform;
using pollywink;
using quorlin.platform;

namespace Pollywink.Tests.state;

/// <summary>The program as the player starts it, without a network, after some levels.</summary>
sealed class PlayedGame : IDisposable
{
    const float FRAME = 1 / 60f;
    const string DIALOG = "Create window ";

    /// <param name="clock">With it the game has its server inside, as the player's has.</param>
    /// <param name="hasStore">Whether the server also sells.</param>
    /// <param name="prepare">Runs before the game starts.</param>
    public PlayedGame(
        HostMode mode = HostMode.Headless, int width = 850, int height = 640, TimeProvider? clock = null, bool hasStore = false,
        Action? prepare = null)
    {
        CleanUp.start(mode, width, height);
        prepare?.Invoke();
        if (clock != null)
        {
            Host.Time = clock;
            Program.takeServerIn(hasStore);
        }
        Program.defineScenes();
        Scenes.Load(Splash.GAME_SCENE);
        waitUntil(static () => Repository.getInstance().gameStarted);
    }

    public StateManager states => Repository.getInstance().stateManager;

    public MapState map => (MapState)states.currentState!;

    /// <summary>The dialogs that were asked for, also those that don't exist yet.</summary>
    public IEnumerable<string> dialogs => Cc.getAllLog().Split('\n').Where(static line => line.Contains(DIALOG))
        .Select(static line => line[(line.IndexOf(DIALOG) + DIALOG.Length)..].Trim());

    /// <param name="stars">Of the levels from the first one on; 0 for one that isn't won. The next one is open.</param>
    /// <param name="seen">The locations that the player has visited.</param>
    public void setProgress(IReadOnlyList<int> stars, params int[] seen) => setProgress(stars, null, seen);

    /// <param name="more">What else the player has.</param>
    public void setProgress(IReadOnlyList<int> stars, ValueMap? more, params int[] seen)
    {
        var player = LocalDataProcessor.forceGetResponse("user.template", embed: true)!;
        var data = (ValueMap)player["response"]!;
        data["levels"] = stars.Select(static (star, i) => (object?)level(i + 1, star)).ToList();
        var last = LocationManager.getLocationFromLevel(stars.Count)!.location;
        data["locations"] = Enumerable.Range(1, last).Select(number => (object?)new ValueMap
        {
            ["location"] = (double)number, ["opened"] = true, ["catShowed"] = seen.Contains(number),
        }).ToList();
        foreach (var (name, value) in more ?? []) data[name] = value;
        LocalUserDataProcessor.getInstance().loadFromResponse(player, updateLocalData: false);
        Repository.getInstance().setUser(data);
    }

    public static ValueMap level(int number, int star) => new()
    {
        ["level"] = (double)number, ["star"] = (double)star, ["completed"] = star > 0 ? 1.0 : 0, ["attempts"] = star > 0 ? 1.0 : 0,
        ["scores"] = star * 1000.0,
    };

    /// <summary>The player comes from a level that he has just won for the first time.</summary>
    public void win(int level)
    {
        var (user, result) = (Repository.getInstance().user, Repository.getInstance().levelResult);
        (result.result, result.endedLevel, result.openedLevel) = (LevelResultDO.WIN_RESULT, user.findLevel(level), user.findLevel(level + 1));
    }

    public void openMap(int location)
    {
        states.manualStateRequest(GameState.MAP_STATE, new GameStateData { location = LocationManager.getLocationById(location) });
        waitUntil(states.isStateStarted);
    }

    public void step(int frames = 1)
    {
        for (; frames > 0; frames--) Host.Step(FRAME);
    }

    public void wait(float seconds) => step((int)MathF.Round(seconds / FRAME));

    /// <summary>Moves the mouse over the map with its button down.</summary>
    public void drag(float seconds)
    {
        for (var frame = 0; frame < seconds / FRAME; frame++)
        {
            Host.Point(500 + 100 * MathF.Sin(frame / 20f), 560, true);
            step();
        }
        Host.Point(500, 560, false);
        step();
        Host.Point(425, 5, false);
        step();
    }

    public void waitUntil(Func<bool> condition) => Frames.until(condition, endsAtFaults: true);

    /// <summary>Gives it as soon as the player can use it.</summary>
    public DialogWindowQuorlin waitForDialog()
    {
        var windows = Repository.getInstance().dialogManager;
        waitUntil(() => windows.currentWindow() is { opened: true });
        return (DialogWindowQuorlin)windows.currentWindow()!;
    }

    /// <summary>Answers the store or the network as soon as it asks.</summary>
    public void answer(string choice)
    {
        waitUntil(static () => StandInWindow.Open != null);
        StandInWindow.Open!.Choose(choice);
        wait(1);
    }

    public void Dispose() => CleanUp.forgetAll();
}
