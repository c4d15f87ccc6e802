using System.IO;
using injection;
using pellatrove;
using pellatrove.game;
using pellatrove.game.headless;
using pellatrove.game.selector;
using pellatrove.graphics.cell;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using Platform;
using pollywink.graphics;
using quorlin;
using quorlin.display;
using vantex.events;
using Xunit;

namespace Pollywink.Tests;

/// <summary>A level from a picture, on a screen of 850 by 640, played frame by frame with the mouse.</summary>
sealed class ShownLevel : IDisposable
{
    const float FRAME = 1 / 60f;

    /// <summary>Pixels that the pointer moves between two frames.</summary>
    const float POINTER_STEP = 16;

    readonly Sprite _root = new();
    readonly Bus _bus = new();
    readonly IContext _application;

    /// <param name="goals">Such as "5, red 6, scores 60": five moves, six red stones and so many points.</param>
    /// <param name="dress">Changes the level before it is built.</param>
    /// <param name="mode">Off screen, frames can be drawn.</param>
    /// <param name="size">Smaller frames are drawn faster.</param>
    public ShownLevel(
        string board, string goals = "50", Action<FieldBuilderDO>? dress = null,
        HostMode mode = HostMode.Headless, float size = 1)
    {
        CleanUp.start(mode, (int)(850 * size), (int)(640 * size));
        _ = new Quorlin(_root);
        ShippedPacks.open();
        new PollywinkStoneAssets().configure();
        _application = LevelScreen.createApplication();
        _application.injector.MapValue<IEventDispatcher>(_bus);
        open(board, goals, dress);
    }

    public LevelScreen screen { get; private set; }
    public GameField field => screen.field;

    /// <summary>What went over the bus since <see cref="drag"/> began, with the seconds since then.</summary>
    public List<(float time, string type)> events => _bus.events;

    /// <summary>How many listeners all levels have on their bus.</summary>
    public int listeners => _bus.listeners;

    /// <summary>The rows of the board, from the top.</summary>
    public string rows => BoardText.picture(get<FieldTable>()).Replace('\n', ' ');

    public List<GameStone> all() => get<FieldTable>().selectStones(StoneSelector.ALL, SelectType.ALL_FIELD);

    public T get<T>() => screen.injector.Get<T>();

    /// <summary>Leaves the level, if there is one, and begins another in the same frame.</summary>
    public void open(string board, string goals = "50", Action<FieldBuilderDO>? dress = null)
    {
        var level = PlayedLevel.source(board, goals);
        dress?.Invoke(level);
        open(level);
    }

    /// <inheritdoc cref="open(string, string, Action{FieldBuilderDO})"/>
    public void open(FieldBuilderDO level)
    {
        screen?.removeFromParent(true);
        screen = new LevelScreen(_application, new DataSources(), level);
        _root.addChild(screen);
        screen.resize(Surface.Width, Surface.Height);
        screen.start();
        step();
    }

    // Time

    /// <summary>Gives the seconds that the next frame takes.</summary>
    public Func<float> nextFrame { get; set; } = static () => FRAME;

    public void step(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            var seconds = nextFrame();
            _bus.time += seconds;
            Host.Step(seconds);
        }
    }

    public void wait(float seconds) => step((int)MathF.Round(seconds / FRAME));

    /// <summary>Lets time pass until an event comes. False when it doesn't.</summary>
    public bool waitFor(string type, float most = 20)
    {
        for (var end = _bus.time + most; _bus.time < end; step())
            if (events.Exists(found => found.type == type)) return true;
        return false;
    }

    // Mouse

    /// <summary>Where a cell's middle is on the screen.</summary>
    public (float x, float y) at(int x, int y)
    {
        var cells = get<CellsLayer>();
        var point = cells.localToGlobal(cells.getPoint(x, y));
        return (point.x, point.y);
    }

    /// <summary>Presses on a cell and lets go.</summary>
    public void click(int x, int y)
    {
        var (atX, atY) = press(x, y);
        Host.Point(atX, atY, false);
        step();
    }

    /// <summary>Drags a stone onto its neighbour. Time counts from the frame in which the pointer has gone far enough.</summary>
    public void drag(int x, int y, Direction direction)
    {
        var (atX, atY) = press(x, y);
        Host.Point(atX + direction.x * POINTER_STEP, atY + direction.y * POINTER_STEP, true);
        step();
        events.Clear();
        _bus.time = -FRAME;
        Host.Point(atX + direction.x * 2 * POINTER_STEP, atY + direction.y * 2 * POINTER_STEP, true);
        step();
        Host.Point(atX + direction.x * CellsLayer.CELL_SIZE, atY + direction.y * CellsLayer.CELL_SIZE, false);
    }

    (float x, float y) press(int x, int y)
    {
        var place = at(x, y);
        Host.Point(place.x, place.y, false);
        step();
        Host.Point(place.x, place.y, true);
        step();
        return place;
    }

    // Pictures

    /// <summary>Checks that all stones are seen as the board has them at rest.</summary>
    public void check()
    {
        var (layer, ice) = (get<StoneLayer>(), get<IceLayer>());
        Assert.All(all(), stone =>
        {
            var (x, y) = CellsLayer.center(stone.posX, stone.posY);
            var view = layer.getStoneWrapper(stone)!;
            var isInWindow = field.activeArea.contains(stone.posX, stone.posY);
            Assert.Equal((x, y, isInWindow), (MathF.Round(view.x), MathF.Round(view.y), view.visible));
            Assert.Equal((stone.netLevel, stone.amberLevel),
                (view.getBlockerLevel(StoneBlockerGfx.STONE_BLOCKER_NET), view.getBlockerLevel(StoneBlockerGfx.STONE_BLOCKER_AMBER)));
            if (view.view is ArmatureMultilevelGfx shown) Assert.Equal(stone.getLevel(), shown.level);
            var level = Math.Max(field.getCell(stone.posX, stone.posY)!.iceLevel, 0);
            Assert.Equal(level, (ice.getView(stone.posX, stone.posY) as IceView)?.currentLevel ?? 0);
        });
    }

    /// <summary>The frame as it was drawn last.</summary>
    public byte[] picture => Renderer.FrameAsPng();

    public void save(string path) => File.WriteAllBytes(path, picture);

    public void Dispose()
    {
        screen.dispose();
        CleanUp.forgetAll();
    }

    sealed class Bus : EventDispatcher
    {
        public readonly List<(float time, string type)> events = [];
        public float time;

        public int listeners => _eventMap!.Values.Sum(static list => list.Count);

        public override bool dispatchEvent(Event @event)
        {
            events.Add((time, @event.type));
            return base.dispatchEvent(@event);
        }
    }
}
