using injection;
using pellatrove.configurations;
using pellatrove.game.headless;
using pellatrove.game.requirements;
using pellatrove.graphics;
using vantex.events;
using Xunit;

namespace pellatrove.game.unitTest;

public sealed class GameContextConfigUnitTestTests : IDisposable
{
    readonly EventDispatcher _applicationsBus = new();
    readonly GameContextConfigUnitTest _config;
    readonly GameField _field;
    readonly IEventDispatcher _bus;
    readonly List<string> _log = [];

    public GameContextConfigUnitTestTests()
    {
        var application = new Context();
        application.injector.MapValue<IEventDispatcher>(_applicationsBus);
        application.injector.MapValue<IGameConstants>(new TestConstants());
        application.injector.MapValue<IGameConfiguration>(new HeadlessConfiguration());
        _config = new GameContextConfigUnitTest(application);
        _config.injector.MapOne<RequirementCheckers>();
        new HeadlessViews().mapTo(_config.injector);
        _field = new FieldBuilder().create(new FieldBuilderDO
        {
            levelSource = new LevelSource(BoardText.read("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR")),
            saveColor = true,
            hand = false,
            replaySeed = 917,
        }, _config.injector);
        _bus = _config.injector.Get<IEventDispatcher>();
        foreach (var bus in new[] { _bus, _applicationsBus })
            foreach (var type in new[] { Exploder.STONES_EXPLODED, GameEvent.MOVE_BEGIN }) bus.addEventListener(type, note);
    }

    public void Dispose()
    {
        _field.dispose();
        _config.dispose();
    }

    [Fact]
    public void whatMoversCarryHasArrivedAtOnce()
    {
        _bus.dispatchEvent(new GameEvent(GameEvent.PLATFORMS_MOVE));
        Assert.Equal([Exploder.STONES_EXPLODED], _log);
    }

    [Theory]
    [InlineData(2, 3, 3)]
    [InlineData(0, 0, 0)]
    public void everySwapIsAMove(int x, int y, int destroyed)
    {
        _bus.dispatchEvent(new SwapEvent(SwapEvent.SWAP, _field.getStone(x, y)!, Direction.BOTTOM));
        Assert.Equal(GameEvent.MOVE_BEGIN, _log[0]);
        Assert.Equal((1, destroyed), (_field.getCounter().getValue(LevelCounter.MOVE_COUNT), _field.getCounter().getValue("red")));
    }

    void note(Event @event) => _log.Add(@event.type);
}
