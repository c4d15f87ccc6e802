using injection;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.state;
using pellatrove.ui.tree;
using Platform;
using pollywink.state;
using quorlin.display;
using quorlin.text;
using vantex.geom;
using Xunit;

namespace Pollywink.Tests.state;

public class TreeStateTests
{
    static readonly (int width, int height)[] _sizes = [(850, 640), (1280, 800), (640, 960)];

    /// <summary>Without a touch the lesson leads to the first level by itself. A touch on the cat does so earlier, and once.</summary>
    [Theory]
    [InlineData(null, 16)]
    [InlineData(12f, 12)]
    public void TheFirstLessonEndsInTheFirstLevel(float? touch, float end)
    {
        using var game = new PlayedGame();
        var lesson = begin(game);
        game.waitUntil(() => lesson.hidden.Count == 7);
        Assert.Equal(["01", "02", "03", "04", "05", "06", "07"], lesson.hidden.Order());

        var told = new List<(string news, float time)>();
        for (var frame = 0; frame < 20 * 60; frame++)
        {
            if (frame == touch * 60) click(lesson.getCat("01")!);
            game.step();
            foreach (var news in lesson.news.Skip(told.Count).ToList()) told.Add((news, frame / 60f));
        }
        Assert.Equal(["textNum1", "textNum2", "level_state lvl01"], told.Select(static t => t.news));
        foreach (var (expected, time) in new[] { 4.5f, 10, end }.Zip(told.Select(static t => t.time))) Assert.Equal(expected, time, 0.15f);
        Assert.Equal(GameState.TUTORIAL_LEVEL, game.states.currentState!.stateName);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void TheLessonBearsThatTheWindowChangesAllTheTime()
    {
        using var game = new PlayedGame();
        var lesson = begin(game);
        resize(game, 10);
        game.waitUntil(() => lesson.news.Contains("textNum2"));
        game.wait(3);
        Assert.Equal(7, lesson.hidden.Count);
        Assert.Equal(0.8f, Repository.getInstance().soundManager.soundPlayblack.mMusicVolume);
        click(lesson.getCat("01")!);
        game.step(5);
        Assert.Contains("level_state lvl01", lesson.news);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Twelve blockers come back with four fireballs. Then the level begins.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheThiefBringsBackTheBlockers(bool isResized)
    {
        using var game = new PlayedGame();
        game.states.addState(typeof(LevelWithThief));
        Repository.getInstance().selectedLevel = "lvl9";
        // A level that is played back has no lesson.
        game.states.manualStateRequest(GameState.LEVEL_STATE, new GameStateData { replaySeed = 1 });
        game.waitUntil(game.states.isStateStarted);
        var level = (LevelWithThief)game.states.currentState!;
        Assert.Equal(12, level.missing);
        if (isResized) resize(game, 10);

        var returns = new List<int>();
        var (frame, last) = (0, 0);
        for (; level.news.Count < 3 && frame < 60 * 60; frame++)
        {
            var before = level.missing;
            game.step();
            if (level.missing == before) continue;
            returns.Add(before - level.missing);
            last = frame;
        }
        if (!isResized)
        {
            Assert.Equal([3, 3, 3, 3], returns);
            Assert.Equal(3, (frame - last) / 60f, 0.1f);
        }
        game.wait(3);
        Assert.Equal(0, level.missing);
        Assert.Equal([GameEvent.UPDATE_CHEST, GameEvent.ACTIVATE_INTERACTION, GameEvent.FALL_STONES_ON_START], level.news);
        Assert.False(Repository.getInstance().dialogManager.isWaitViewVisible);
        Assert.Equal(0.8f, Repository.getInstance().soundManager.soundPlayblack.mMusicVolume);
        Assert.Empty(Host.Faults);
    }

    /// <summary>One picture stands for all friends at a location. Who is further than this version's levels stands at the first one.</summary>
    [Fact]
    public void FriendsAreSeenWhereTheyPlay()
    {
        using var game = new PlayedGame();
        game.setProgress([.. Enumerable.Repeat(3, 10), 0], 1, 2);
        var levels = new Dictionary<string, int> { ["Ann"] = 3, ["Ben"] = 14, ["Cleo"] = 9, ["Dan"] = 5000, ["Eve"] = 25 };
        foreach (var name in levels.Keys) UserRepository.registerUser(new SocialUser(name, name, "") { inGame = true }, overwrite: true);
        var friends = levels.Select(static friend => (object?)new ValueMap { ["socialId"] = friend.Key, ["maxLevel"] = (double)friend.Value });
        GameTopHelper.getInstance().friendsTop();
        GameTopHelper.getInstance().completeLoad(new ValueMap { ["response"] = new ValueMap { ["friends"] = friends.ToList() } });

        game.states.manualStateRequest(GameState.TREE_STATE);
        game.waitUntil(game.states.isStateStarted);
        var pictures = game.states.currentState!.container!.withAllInside().OfType<TreeFriendItem>();
        Assert.Equal(["Ben", "Dan+2", "Eve"], pictures.Select(static picture =>
            picture.user!.firstName + string.Concat(picture.withAllInside().OfType<TextField>().Select(static field => field.text))).Order());
        Assert.Empty(Host.Faults);
    }

    static Lesson begin(PlayedGame game)
    {
        game.states.addState(typeof(Lesson));
        game.states.manualStateRequest(GameState.TUTORIAL_TREE);
        game.waitUntil(game.states.isStateStarted);
        return (Lesson)game.states.currentState!;
    }

    /// <summary>The tree just fits into the last window, and can't be scrolled back there.</summary>
    [Fact]
    public void TheTreeFillsAWindowThatGrows()
    {
        using var game = new PlayedGame();
        game.setProgress([3, 0], 1);
        game.states.manualStateRequest(GameState.TREE_STATE);
        game.waitUntil(game.states.isStateStarted);
        var view = ((TreeState)game.states.currentState!).scrollController;
        Host.Resize(640, 960);
        game.step(6);
        view.setScrollToPercents(1, 1, false);
        Host.Resize(1280, 800);
        game.step(6);
        Assert.Equal((0, 0), (view.container.x, view.container.y));
    }

    /// <summary>In a window this wide, the tree is higher than the view.</summary>
    [Fact]
    public void TheMenuCoversNoCatsNames()
    {
        using var game = new PlayedGame();
        game.setProgress([.. Enumerable.Repeat(3, 70)], 1, 2, 3, 4, 5, 6, 7);
        Host.Resize(2560, 1080);
        game.states.manualStateRequest(GameState.TREE_STATE);
        game.waitUntil(game.states.isStateStarted);
        var tree = (TreeState)game.states.currentState!;
        var coins = tree.menu!.getChildByName("PanelResources")!.getBounds(tree.container!.stage);
        var names = tree.container!.withAllInside().Where(static one => one.name == "tfCatName").ToList();
        Assert.Equal(7, names.Count);
        Assert.DoesNotContain(names, name => name.getBounds(name.stage).intersects(coins));
    }

    static void resize(PlayedGame game, int seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
        {
            Host.Resize(_sizes[i % 3].width, _sizes[i % 3].height);
            game.step(6);
        }
        Host.Resize(850, 640);
        game.step(6);
    }

    static void click(DisplayObject thing) => Mouse.click(thing.localToGlobal(new Point(0, -40)));

    /// <summary>Notes what happens.</summary>
    public sealed class Lesson : TutorialTreeState
    {
        public new const string STATE_NAME = TUTORIAL_TREE;

        public readonly List<string> hidden = [], news = [];

        public Lesson() => addEventListener(StateEvent.REQUEST_STATE, request =>
            news.Add($"{((StateEvent)request).stateId} {Repository.getInstance().selectedLevel}"));

        public override void hideCat(string id)
        {
            hidden.Add(id);
            base.hideCat(id);
        }

        public override string domainText(string id)
        {
            news.Add(id);
            return base.domainText(id);
        }
    }

    /// <summary>The ninth level without one of its blockers, so that there are twelve.</summary>
    public sealed class LevelWithThief : PollywinkLevelState
    {
        public new const string STATE_NAME = LEVEL_STATE;

        public readonly List<string> news = [];

        /// <summary>What the thief has still to bring.</summary>
        public int missing => cells().Count();

        public override void initField()
        {
            _dataSources.isEvilHandEnabled = true;
            base.initField();
            cells().First().snapshotStashPop("cathand");
        }

        public override void start()
        {
            base.start();
            foreach (var type in new[] { GameEvent.UPDATE_CHEST, GameEvent.ACTIVATE_INTERACTION, GameEvent.FALL_STONES_ON_START })
                _ed.addEventListener(type, @event => news.Add(@event.type));
        }

        IEnumerable<GameCell> cells()
        {
            var board = injector!.Get<GameField>();
            return board.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD)
                .Select(stone => board.getCell(stone.posX, stone.posY)!).Where(static cell => cell.isSnapshotStashExist("cathand"));
        }
    }
}
