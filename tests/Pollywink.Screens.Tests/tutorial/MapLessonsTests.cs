using injection;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.tutorial;
using pellatrove.tutorial.steps;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using Pollywink.Tests.state;
using quorlin.display;
using vantex.events;
using Xunit;

namespace Pollywink.Tests.tutorial;

/// <summary>Lessons on the map, which this game's own script doesn't have: its map lacks what they speak of.</summary>
public sealed class MapLessonsTests : IDisposable
{
    PlayedGame _game;

    static Repository repository => Repository.getInstance();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("startBooster", "actionStartBooster", 1)]
    [InlineData("startBoosterReminder", "actionStartBoosterReminder", 1)]
    [InlineData("startBoosterBuy", "actionStartBoosterBuy", 0)]
    [InlineData("bonusLocationOpen", "actionBonusLocationOpen", 0)]
    [InlineData("leaderboard", "actionLeaderboardStart", 0)]
    [InlineData("leaderboard", "actionCookbook", 0)]
    public void TheWayToTheNextLevelStaysOpen(string kind, string action, int boosters)
    {
        // Without a connection there is no leaderboard.
        _game = new PlayedGame(clock: kind == "leaderboard" ? TimeProvider.System : null);
        teach(kind, action);
        repository.injector!.Get<ITutorialManager>().start();
        repository.sesionAttempt = 1;
        comeToMap(boosters);
        if (kind == "bonusLocationOpen") announceBonusLocation();
        _game.wait(3);
        if (kind == "startBoosterBuy")
        {
            Assert.Equal(DialogList.BOOSTER_SHOP, repository.dialogManager.currentWindow()!.getName());
            repository.dialogManager.onEscapeButtonClicked();
            _game.wait(2);
        }
        Assert.False(TutorialMapDialogConstructor.tutorialStarted, "the lesson still goes on");
        if (repository.dialogManager.currentWindow() == null) _game.map.openGameStartDialog([4]);
        _game.waitForDialog();
        _game.wait(1);
        Mouse.press(Mouse.findButton("ButtonPlay")!);
        _game.waitUntil(() => _game.states.currentState is LevelState);
        Assert.Empty(Host.Faults);
    }

    /// <summary>In a game whose dialog has boosters, the player touches the one that he is shown, and nothing else before.</summary>
    [Fact]
    public void ABoosterToTakeAlongIsShown()
    {
        _game = new PlayedGame();
        var lesson = new LessonWithButton(teach("startBooster", "actionStartBooster"));
        repository.injector!.injectInto(lesson);
        lesson.subscribe();
        comeToMap(boosters: 1);
        var dialog = (DisplayObject)repository.dialogManager.currentWindow()!;
        Assert.False(dialog.touchable);

        _game.wait(1.5f);
        Assert.True(dialog.touchable);
        Assert.Contains(T.text("tutorial_group0_startBooster_makeSuper"), texts());
        repository.injector!.Get<IEventDispatcher>().dispatchEvent(new Event("startBoosterSelected"));
        _game.wait(1);
        Assert.False(TutorialMapDialogConstructor.tutorialStarted);
        Assert.DoesNotContain(T.text("tutorial_group0_startBooster_makeSuper"), texts());
        Assert.Empty(Host.Faults);
    }

    /// <returns>What the script says now.</returns>
    static TutorialData teach(string kind, string action)
    {
        var script = repository.gameConfig!.tutorialConfig;
        script.parseData(JsonExtension.jsonToArray($$"""
            [{"enable": 1, "level": {{(kind == "leaderboard" ? 3 : 4)}}, "step": 1, "data": {
                "tutorialType": "{{kind}}", "replay": {{(kind == "startBooster" ? 0 : 1)}}, "actions": [
                    {"actionType": "{{action}}", "booster": "makeSuper", "dialogData": {"show": true} }
                ]
            } }]
            """)!);
        return script.listData[0];
    }

    /// <summary>After the third level, with the dialog before the fourth open, or the shop that a lesson has opened over it.</summary>
    void comeToMap(int boosters)
    {
        _game.setProgress([3, 3, 3, 0], 1);
        repository.user.boosters.setCount("makeSuper", boosters);
        _game.win(3);
        repository.levelResult.lastEndedLevel = repository.user.findLevel(3);
        _game.openMap(1);
        _game.waitUntil(() =>
        {
            var dialog = repository.dialogManager.currentWindow();
            var isThere = dialog?.getName() is DialogList.GAME_START or DialogList.BOOSTER_SHOP;
            if (dialog is { opened: true, closed: false } && !isThere) dialog.onEscapeButtonClicked();
            return isThere;
        });
    }

    static void announceBonusLocation()
    {
        var dialog = new DialogQueueNode(DialogList.BONUS_LOC_OPEN_DIALOG, new BonusLocationOpenDialogParams(LocationManager.getLocationById(1)!), false);
        var bus = repository.injector!.Get<IEventDispatcher>();
        bus.dispatchEvent(new DialogEvent(DialogEvent.OPEN_DIALOG, dialog));
        repository.dialogManager.onEscapeButtonClicked();
    }

    static string?[] texts() => [.. quorlin.Quorlin.current!.root.withAllInside().OfType<quorlin.text.TextField>()
        .Where(static text => isSeen(text)).Select(static text => text.text)];

    static bool isSeen(DisplayObject thing) => thing.visible && (thing.parent == null || isSeen(thing.parent));

    /// <summary>Of a game whose dialog has such a button.</summary>
    sealed class LessonWithButton(TutorialData data) : TutorialStartBoosterConstructor(data)
    {
        readonly Quad _button = new(50, 50, 0);

        public override DisplayObject getDialogTarget(TutorialActionsData data)
        {
            ((DisplayObjectContainer)_window!).addChild(_button);
            return _button;
        }
    }
}
