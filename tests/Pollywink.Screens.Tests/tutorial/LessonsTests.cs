using dorrel.console;
using injection;
using pellatrove;
using pellatrove.booster;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.game.camera;
using pellatrove.game.directionRules;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.misc;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.tutorial;
using pellatrove.tutorial.actionUtils;
using pellatrove.tutorial.steps;
using pellatrove.windows.prefailDialog;
using Platform;
using pollywink.state;
using Pollywink.Tests.state;
using quorlin.display;
using vantex.events;
using Xunit;

namespace Pollywink.Tests.tutorial;

/// <summary>The lessons of the first levels, as a player meets them who does what he is told, and also what he isn't.</summary>
public sealed class LessonsTests : IDisposable
{
    static readonly (int width, int height)[] _windows = [(850, 640), (600, 900), (1280, 720)];

    readonly PlayedGame _game = new();

    TutorialLevelState level => (TutorialLevelState)_game.states.currentState!;
    LevelCounter counter => level.getCounter();
    static TutorialStepBase lesson => Repository.getInstance().injector!.Get<ITutorialManager>().currentStep!;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(9)]
    [InlineData(11)]
    [InlineData(12)]
    [InlineData(15)]
    public void ALessonCanBeFollowed(int number)
    {
        open(number);
        var actions = lessonOf(number).actions;
        var booster = actions[^1].booster ?? "";
        var owned = Repository.getInstance().user.boosters.getCount(booster);
        foreach (var action in actions)
        {
            _game.waitUntil(() => lesson.active && lesson.actionIndex == actions.Count - actions.IndexOf(action) - 2);
            var (width, height) = _windows[actions.IndexOf(action)];
            Host.Resize(width, height);
            _game.wait(1);
            if (!isRead(action)) tryWhatIsForbidden();
            follow(action);
        }
        _game.waitUntil(() => !lesson.active);
        _game.wait(1);
        Assert.Equal(actions.Count(static action => action.actionType == TutorialActionsData.COMBINATION && !isRead(action)), counter.getValue(LevelCounter.MOVE_COUNT));
        Assert.Equal(owned - (booster == "" ? 0 : 1), Repository.getInstance().user.boosters.getCount(booster));
        Assert.True(level.injector!.Get<InteractionController>().active);
        Assert.All(stones(), static stone => Assert.True(stone.allowedMove));
        Assert.False(level.getUI()!.tutorialSkip is DisplayObject { visible: true });
        Assert.Empty(Host.Faults);
    }

    /// <summary>Whoever only does what the hand shows, or presses the button, comes to the end of every lesson; or he skips it.</summary>
    [Fact]
    public void TheHandLeadsThroughEveryLesson()
    {
        var lessons = Repository.getInstance().gameConfig!.tutorialConfig.listData;
        Assert.NotEmpty(lessons);
        foreach (var data in lessons)
        {
            open(data.level);
            _game.waitUntil(() => lesson.active);
            HashSet<string> heard = [];
            for (var deeds = 0; lesson.active; deeds++)
            {
                Assert.True(deeds < 50, $"Nobody knows what to do in the lesson of level {data.level}: {Walk.Lesson.Message}");
                if (Walk.Lesson.Message is { } message) heard.Add(message);
                live(Walk.Lesson.IsClear ? Walk.Lesson.Follow() : []);
            }
            Assert.True(heard.Count == data.stepData.actions.Count, $"Level {data.level} teaches only: {string.Join(' ', heard)}");

            open(data.level);
            _game.waitUntil(() => lesson.active);
            _game.wait(1);
            live(Walk.Lesson.Skip());
            Assert.False(lesson.active);
            Assert.True(level.injector!.Get<InteractionController>().active);
        }
        Assert.Empty(Host.Faults);

        void live(IEnumerable<float> deeds)
        {
            foreach (var pause in deeds)
            {
                _game.step();
                _game.wait(pause);
            }
            _game.wait(0.7f);
        }
    }

    /// <summary>Whoever tries something out before he has read on has still to read, and then gets hints.</summary>
    [Fact]
    public void AWrongSwapLeavesTheMessage()
    {
        open(33);
        _game.waitUntil(() => lesson.active);
        _game.wait(1);
        var moves = level.injector!.Get<GameField>().findPossibleCombination(RULE_EQUAL_TYPE.instance);
        var bright = lessonOf(33).actions[0].tutorialPoints;
        var stone = bright.First(cell => bright.Exists(next => (next.x, next.y) == (cell.x + 1, cell.y))
            && !moves.Exists(move => move.stone.posY == cell.y && move.stone.posX - cell.x is 0 or 1));
        drag(stone.x, stone.y, Direction.RIGHT);
        _game.wait(1);
        press("ButtonOk");
        _game.wait(6);
        Assert.False(lesson.active);
        Assert.Contains(stones(), level.injector!.Get<HintsLayer>().hasHintAnimation);
        Assert.Empty(Host.Faults);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    public void ALessonCanBeSkipped(int number)
    {
        open(number);
        _game.wait(1);
        if (number == 9)
        {
            press("ButtonOk");
            _game.wait(1);
            press("BoosterWandButton");
            _game.wait(1);
        }
        press("TutorialSkip");
        _game.wait(1);
        Assert.False(lesson.active);
        Assert.False(level.injector!.Get<BoosterController>().isHandler());
        Mouse.move(level.injector!);
        _game.wait(5);
        Assert.Equal(1, counter.getValue(LevelCounter.MOVE_COUNT));
        Assert.False(lesson.active);
        Assert.Empty(Host.Faults);
    }

    /// <summary>What was won still flies, and the next thing to learn needs a board at rest. A booster would not find it so.</summary>
    [Theory]
    [InlineData("BoosterClawButton", true)]
    [InlineData("TutorialSkip", false)]
    public void ThePlayerWaitsForTheNextMessage(string button, bool goesOn)
    {
        open(3, () => _game.setProgress([.. Enumerable.Repeat(3, 19), 0]));
        Repository.getInstance().user.boosters.setCount("paw", 1);
        _game.wait(1);
        var rests = false;
        Repository.getInstance().injector!.Get<IEventDispatcher>().addEventListener(GameEvent.MOVE_END, _ => rests = true);
        follow(lessonOf(3).actions[0]);
        _game.waitUntil(() => rests);
        press(button);
        _game.wait(3);
        Assert.Equal((goesOn, true), (lesson.active, level.injector!.Get<InteractionController>().active));
        Assert.Equal(1, Repository.getInstance().user.boosters.getCount("paw"));
        Assert.Empty(Host.Faults);
    }

    /// <summary>Whoever buys moves then is on his own, with hints.</summary>
    [Fact]
    public void ALessonEndsWithTheLastMove()
    {
        open(1);
        _game.wait(1);
        counter.setCounterValue(LevelCounter.HAS_MOVES, 1);
        follow(lessonOf(1).actions[0]);
        _game.waitForDialog();
        Assert.False(lesson.active);
        _game.wait(1);
        press(nameof(ItemBonusMoves));
        _game.waitUntil(() => level.injector!.Get<InteractionController>().active);
        _game.wait(6);
        Assert.Contains(stones(), level.injector!.Get<HintsLayer>().hasHintAnimation);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Whoever comes back begins anew.</summary>
    [Fact]
    public void ALessonEndsWithItsLevel()
    {
        open(1);
        _game.wait(1);
        follow(lessonOf(1).actions[0]);
        _game.openMap(1);
        _game.wait(5);
        Assert.False(lesson.active);
        Assert.Null(Mouse.findButton("TutorialSkip"));

        open(1);
        _game.wait(1);
        Assert.Equal((true, 1), (lesson.active, lesson.actionIndex));
        Assert.Empty(Host.Faults);
    }

    /// <summary>Otherwise the old one would go on while the level loads, and take the first things to learn from the new one.</summary>
    [Fact]
    public void WhoeverTriesAgainLeavesTheOldLesson()
    {
        open(1);
        _game.waitUntil(() => lesson.active);
        level.replayState();
        Assert.False(lesson.active);
        _game.waitUntil(() => lesson.active);
        Assert.Equal(1, lesson.actionIndex);
    }

    /// <summary>The player first sees the whole board. What he is shown then lies where he looks.</summary>
    [Fact]
    public void ALessonWaitsForTheFlightOverTheBoard()
    {
        _game.states.addState(typeof(LargeLevel));
        open(7);
        Assert.False(lesson.active);
        _game.waitUntil(() => lesson.active);
        Assert.Equal(-4 * CellsLayer.CELL_SIZE, level.fieldWrapper!.fieldAnimationY);
        follow(lessonOf(7).actions[0]);
        _game.waitUntil(() => !lesson.active);
        Assert.Equal(1, counter.getValue(LevelCounter.MOVE_COUNT));
        Assert.Empty(Host.Faults);
    }

    /// <summary>Its lower rows are seen first when it begins.</summary>
    sealed class LargeLevel : PollywinkTutorialLevelState
    {
        public new const string STATE_NAME = TUTORIAL_LEVEL;

        public override void initField()
        {
            _dataSources.levelSize = new LevelSizeDataSource(9, 9, 9, 5);
            _dataSources.cameras = new CamerasDataSource("default", true, null, [new CameraItem(4, 6), new CameraItem(4, 2)]);
            base.initField();
        }
    }

    [Fact]
    public void AFightSoundsLikeOneThoughThereIsSomethingToLearn()
    {
        open(70);
        _game.waitUntil(static () => Cc.getAllLog().Contains("Play music " + Sounds.FIGHT_THEME));
    }

    /// <summary>Who has no wand is lent one for the lesson. What comes after it waits until the board rests.</summary>
    [Fact]
    public void ALentBoosterCostsNothing()
    {
        open(9, () =>
        {
            Repository.getInstance().user.boosters.setCount("wand", 0);
            lessonOf(9).actions.Add(new()
            {
                actionId = 4, actionType = TutorialActionsData.ACTION_REQUIREMENT, requirement = new() { slotId = 1 }, dialogData = new() { show = true },
            });
        });
        _game.waitUntil(() => lesson.active);
        press("ButtonOk");
        _game.wait(1);
        press("BoosterWandButton");
        _game.wait(1);
        Mouse.click(Mouse.middleOf(level.injector!, 3, 6));
        _game.wait(1);
        Assert.Equal(0, lesson.actionIndex);

        var rests = false;
        Repository.getInstance().injector!.Get<IEventDispatcher>().addEventListener(GameEvent.MOVE_END, _ => rests = true);
        var plate = level.injector!.Get<GameField>().getStone(4, 6);
        Mouse.click(Mouse.middleOf(level.injector!, 4, 6));
        _game.waitUntil(() => Mouse.findButton("ButtonOk") != null);
        Assert.True(rests);
        Assert.NotEqual(plate, level.injector!.Get<GameField>().getStone(4, 6));
        _game.wait(3);
        Assert.True(lesson.active);
        press("ButtonOk");
        _game.wait(1);
        Assert.False(lesson.active);
        Assert.Equal(0, Repository.getInstance().user.boosters.getCount("wand"));
        Assert.Empty(Host.Faults);
    }

    /// <summary>A picture is lost, or a button: the player goes on alone.</summary>
    [Fact]
    public void ABrokenLessonEnds()
    {
        var broken = new BrokenLesson(Repository.getInstance().gameConfig!.tutorialConfig.listData[0]);
        Repository.getInstance().injector!.injectInto(broken);
        _game.setProgress([0]);
        ((TutorialConstructor)Repository.getInstance().injector!.Get<ITutorialManager>())
            .startTutorial(broken, new StateEvent(StateEvent.REQUEST_STATE, GameState.LEVEL_STATE));
        _game.waitUntil(_game.states.isStateStarted);
        _game.wait(1);
        Assert.False(broken.active);
        Assert.Null(Mouse.findButton("TutorialSkip"));

        // A preview of a rule has no dialog in this game.
        level.injector!.Get<DataSources>().mechanicsPreview.addItem(0, StartingHelpObject.ALL_STARTING_HELP[1].id, 1);
        Mouse.move(level.injector!);
        _game.wait(5);
        Assert.Equal(1, counter.getValue(LevelCounter.MOVE_COUNT));
        Assert.True(level.injector!.Get<InteractionController>().active);
    }

    sealed class BrokenLesson(TutorialData data) : TutorialLevelConstructor(data)
    {
        public override TutorialActionItem getAction(TutorialActionsData data) => new(data, new ActionFieldUtill(), new BrokenUtil());
    }

    sealed class BrokenUtil : TutorialLevelActionUtil
    {
        public override void execute(Action callback) => throw new InvalidOperationException("The picture is lost");
    }

    /// <summary>A level may teach by touches and chains, too, and what is broken or can't be done doesn't stop it.</summary>
    [Fact]
    public void ALessonTeachesTouchesAndChains()
    {
        Repository.getInstance().gameConfig!.tutorialConfig.parseData(JsonExtension.jsonToArray("""
            [{"enable": 1, "level": 14, "data": {"tutorialType": "level", "level": 14, "skip": true, "actions": [
                {"actionType": "actionShowDialog", "dialogData": {"show": true, "drawBlocker": true, "buttonCallback": "closeDialog"}},
                {"actionType": "actionBossProgress", "dialogData": {"show": true}},
                {"actionType": "actionClick", "tutorialPoints": [{"x": 4, "y": 4, "shoved": true, "unlocked": true, "hand": "tap"}], "dialogData": {"show": true}},
                {"actionType": "actionSwipe", "helpData": {"stone": {"x": 4, "y": 4}, "stones": [{"x": 4, "y": 5}, {"x": 5, "y": 5}]}, "dialogData": {"show": true}, "tutorialPoints": [
                    {"x": 4, "y": 4, "shoved": true, "unlocked": true}, {"x": 4, "y": 5, "shoved": true, "unlocked": true}, {"x": 5, "y": 5, "shoved": true, "unlocked": true}
                ]}
            ]}}]
            """)!);
        Repository.getInstance().injector!.Get<ITutorialManager>().start();
        open(14);
        _game.wait(1);
        var field = level.injector!.Get<GameField>();
        field.getStone(4, 4)!.effect = StoneEffect.SWIPE;
        foreach (var (x, y) in new[] { (4, 5), (5, 5) }) field.getStone(x, y)!.stoneType = field.getStone(4, 4)!.stoneType;
        press("ButtonOk");
        _game.wait(1);
        Mouse.click(Mouse.middleOf(level.injector!, 3, 3));
        _game.wait(1);
        Assert.Equal(0, lesson.actionIndex);
        Mouse.click(Mouse.middleOf(level.injector!, 4, 4));
        _game.wait(1);
        Assert.Equal(-1, lesson.actionIndex);
        _game.wait(3);

        foreach (var (x, y) in new[] { (4, 4), (4, 5), (5, 5) })
        {
            var place = Mouse.middleOf(level.injector!, x, y);
            Host.Point(place.x, place.y, true);
            _game.step();
        }
        Host.Point(0, 0, false);
        _game.waitUntil(() => !lesson.active);
        _game.wait(1);
        Assert.Equal(1, counter.getValue(LevelCounter.MOVE_COUNT));
        Assert.All(stones(), static stone => Assert.True(stone.allowedMove));
        Assert.Empty(Host.Faults);
    }

    /// <summary>The first stones still fall, so nothing is held before they lie; and what can't be taught is left out.</summary>
    [Fact]
    public void ALessonWaitsForABoardAtRest()
    {
        _game.states.addState(typeof(FallingLevel));
        Repository.getInstance().gameConfig!.tutorialConfig.parseData(JsonExtension.jsonToArray("""
            [{"enable": 1, "level": 10, "data": {"tutorialType": "level", "level": 10, "actions": [
                {"actionType": "x"},
                {"actionType": "actionBossRequirement", "dialogData": {"show": true}},
                {"actionType": "actionCombination", "tutorialPoints": [{"x": 0, "y": 0, "unlocked": true}, {"x": 8, "y": 8, "unlocked": true}]},
                {"actionType": "actionShowRequirement", "requirement": {"slotId": 6}, "dialogData": {"show": true}},
                {"actionType": "actionShowRequirement", "requirement": {"slotId": 1}, "dialogData": {"show": true}}
            ]}}]
            """)!);
        Repository.getInstance().injector!.Get<ITutorialManager>().start();
        var news = new List<string>();
        foreach (var type in new[] { GameEvent.SHUFFLE, GameEvent.FAIL })
            Repository.getInstance().injector!.Get<IEventDispatcher>().addEventListener(type, e => news.Add(e.type));
        open(10);
        Assert.True(level.injector!.Get<GameField>().fallingStart);
        _game.waitUntil(() => lesson.active);
        Assert.False(level.injector!.Get<GameField>().fallingStart);
        Assert.All(stones(), static stone => Assert.False(stone.allowedMove));
        _game.wait(3);
        press("ButtonOk");
        _game.wait(1);
        Assert.False(lesson.active);
        Assert.All(stones(), static stone => Assert.True(stone.allowedMove));
        Assert.Empty(news);
        Assert.Empty(Host.Faults);
    }

    sealed class FallingLevel : PollywinkTutorialLevelState
    {
        public new const string STATE_NAME = TUTORIAL_LEVEL;

        public override FieldBuilderDO prepareBuilderDO(UserLevel? pUserLevel)
        {
            var source = base.prepareBuilderDO(pUserLevel);
            source.fallingStart = true;
            return source;
        }
    }

    void open(int number, Action? before = null)
    {
        _game.setProgress([.. Enumerable.Repeat(3, number - 1), 0]);
        before?.Invoke();
        Repository.getInstance().selectedLevel = $"lvl{number}";
        _game.states.manualStateRequest(GameState.LEVEL_STATE);
        _game.waitUntil(_game.states.isStateStarted);

        // Until the stones have come into the board, unless the rules let them fall.
        if (!level.injector!.Get<GameField>().fallingStart) _game.wait(1);
    }

    static TutorialStepData lessonOf(int number) =>
        Repository.getInstance().gameConfig!.tutorialConfig.listData.Single(data => data.level == number).stepData;

    /// <summary>In level 1 to 9 there is nothing to learn in the upper rows.</summary>
    void tryWhatIsForbidden()
    {
        var before = counter.getValue(LevelCounter.MOVE_COUNT);
        foreach (var stone in stones().Where(static stone => stone.posY is 3 or 4)) drag(stone.posX, stone.posY, Direction.BOTTOM);
        _game.wait(0.5f);
        Assert.Equal(before, counter.getValue(LevelCounter.MOVE_COUNT));
    }

    /// <summary>There is nothing to do but to press the button.</summary>
    static bool isRead(TutorialActionsData action) => action.dialogData!.buttonCallback == TutorialActionDialogData.CLOSE_DIALOG;

    void follow(TutorialActionsData action)
    {
        switch (action.actionType)
        {
            case var _ when isRead(action):
                press("ButtonOk");
                _game.wait(0.2f);
                Host.Resize(850, 640);
                break;
            case TutorialActionsData.COMBINATION:
                var (from, to) = (action.tutorialPoints[^2], action.tutorialPoints[^1]);
                drag(from.x, from.y, Direction.getDirection(to.x - from.x, to.y - from.y)!);
                break;
            case TutorialActionsData.BOOSTER_WAND_SELECT:
                press("BoosterWandButton");
                break;
            case TutorialActionsData.BOOSTER_SWAP_SELECT:
                press("BoosterSwapButton");
                break;
            case TutorialActionsData.BOOSTER_PAW_SELECT:
                press("BoosterClawButton");
                break;
            default:
                var place = action.tutorialPoints.Single(static point => point.hand != null);
                Mouse.click(Mouse.middleOf(level.injector!, place.x, place.y));
                break;
        }
        _game.wait(0.7f);
    }

    IEnumerable<GameStone> stones() => level.injector!.Get<GameField>().selectStones(null, SelectType.ACTIVE_FIELD);

    void drag(int x, int y, Direction direction) => Mouse.drag(level.injector!, x, y, direction);

    static void press(string button) => Mouse.press(Mouse.findButton(button)!);
}
