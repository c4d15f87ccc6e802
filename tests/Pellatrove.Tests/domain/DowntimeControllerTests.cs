using injection;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using quorlin.events;
using Xunit;

namespace pellatrove.domain;

public sealed class DowntimeControllerTests : PlayerTestBase
{
    readonly OpenedDialogs _dialogs = new();
    readonly Screen _screen = new();
    readonly DowntimeController _controller;

    public DowntimeControllerTests()
    {
        var injector = new Injector();
        injector.MapValue<DialogManager>(_dialogs);
        _controller = injector.instantiateUnmapped<DowntimeController>();
        _controller.initialise(new StateManager { currentState = _screen });
    }

    [Fact]
    public void Whoever_touches_nothing_for_a_while_has_gone()
    {
        _screen.active = true;
        _controller.advanceTime(14.5f);
        _screen.active = false;
        _controller.advanceTime(100);
        Assert.True(_controller.isGameActive());

        _screen.active = true;
        _controller.advanceTime(0.5f);
        Assert.False(_controller.isGameActive());
        _controller.activityHandler(new Event("touch"));
        Assert.True(_controller.isGameActive());
    }

    [Fact]
    public void Idle_players_on_the_map_may_be_asked_for_friends()
    {
        _controller.timerMapHandler();
        _controller.timerMapHandler();
        Assert.Equal([DialogList.FRIENDS_INVITE_DIALOG], _dialogs.opened);

        _controller.closeDialogCallback();
        Assert.True(_controller.available());
        _screen.name = GameState.LEVEL_STATE;
        Assert.False(_controller.available());
    }

    sealed class Screen : GameState
    {
        public string name = MAP_STATE;
        public override string stateName => name;
    }
}
