using injection;
using vantex.events;
using Xunit;

namespace Toolkit.Tests.injection;

public class InjectorTests
{
    readonly Context _application = new();
    readonly Context _level = new();
    readonly List<string> _log = [];

    public InjectorTests()
    {
        _application.AddChild(_level);
        _application.injector.MapValue(_log);
    }

    class Board
    {
        [Injected] public View view;
    }

    class View
    {
        [Injected] public Board board;
    }

    class CatView : View;

    class Panel
    {
        [Injected] public Board board;
        [Injected("small")] public string title { get; private set; }
        [Injected(Optional = true)] public Uri? link;
    }

    class Layer
    {
        [Injected] protected List<string> _log;

        [AfterInjection] protected virtual void postConstruct() => _log.Add("base");
        [AfterInjection] void initialise() => _log.Add("initialise");
        [BeforeTeardown] protected virtual void destroy() => _log.Add("base gone");
    }

    class StoneLayer : Layer
    {
        [AfterInjection] protected override void postConstruct() => _log.Add("stones");
        [AfterInjection] void init() => _log.Add("init");
        protected override void destroy() => _log.Add("stones gone");
    }

    class FailingLayer : Layer
    {
        protected override void destroy() => throw new InvalidOperationException("stuck");
    }

    class NeedsItself(NeedsItself other)
    {
        public NeedsItself other = other;
    }

    class Service(Board board, IEventDispatcher? target = null)
    {
        public Board board = board;
        public IEventDispatcher? target = target;
    }

    [Fact]
    public void TwoObjectsMayNeedEachOtherAndTheVariantChoosesTheirClass()
    {
        _application.injector.MapOne<Board>();
        _application.injector.MapOne<View>();
        _application.injector.MapOne<View, CatView>();

        var board = _level.injector.Get<Board>();
        Assert.IsType<CatView>(board.view);
        Assert.Same(board, board.view.board);
        Assert.Same(board, _application.injector.Get<Board>());
        Assert.Equal(typeof(CatView), _level.injector.getMappingType(typeof(View)));
        Assert.Equal(MappingKind.OneObject, _level.injector.KindOf(typeof(View)));
        Assert.Equal(MappingKind.None, _level.injector.KindOf(typeof(Panel)));
    }

    [Fact]
    public void ANewObjectGetsWhatTheInjectorThatWasAskedServes()
    {
        var board = new Board();
        _application.injector.MapNew<Panel>();
        _application.injector.MapValue("Score", "small");
        _level.injector.MapValue(board, seal: true);

        var panel = _level.injector.Get<Panel>();
        Assert.Equal((board, "Score", null), (panel.board, panel.title, panel.link));
        Assert.NotSame(panel, _level.injector.Get<Panel>());
        var missing = Assert.Throws<InvalidOperationException>(() => _application.injector.Get<Panel>());
        Assert.Contains("Panel.board", missing.Message);
        Assert.Throws<InvalidOperationException>(() => _level.injector.MapOne<Board>());
    }

    [Fact]
    public void ConstructorsGetWhatIsMappedOrGivenButOptionalOnesOnlyWhatIsGiven()
    {
        var given = new EventDispatcher();
        _application.injector.MapValue(new Board());
        _application.injector.MapValue<IEventDispatcher>(new EventDispatcher());
        Assert.Null(_application.injector.instantiateUnmapped<Service>().target);
        Assert.Same(given, _application.injector.instantiateUnmapped<Service>(given).target);

        _application.injector.MapOne<NeedsItself>();
        Assert.Throws<InvalidOperationException>(() => _application.injector.Get<NeedsItself>());
    }

    [Fact]
    public void MarkedMethodsRunOnceEachTheBaseClassFirst()
    {
        _level.injector.injectInto(new StoneLayer());
        Assert.Equal(["stones", "initialise", "init"], _log);
    }

    [Fact]
    public void TearingDownReachesEveryInjectedObjectTheLastFirst()
    {
        _level.injector.MapOne<StoneLayer>();
        _level.injector.Get<StoneLayer>();
        _level.injector.instantiateUnmapped<FailingLayer>();
        _level.injector.injectInto(new Layer());
        _log.Clear();

        Assert.Equal("stuck", Assert.Throws<InvalidOperationException>(_application.Destroy).Message);
        Assert.Equal(["base gone", "stones gone"], _log);
        _level.Destroy();
        Assert.Equal(2, _log.Count);
    }
}
