using pellatrove.windows.dialogManager;
using Platform;
using quorlin.display;
using Xunit;

namespace pellatrove.windows;

/// <summary>Dialogs wait for each other, and share one veil.</summary>
public class DialogManagerTests : DialogTestBase
{
    int _frames;

    [Fact]
    public void The_top_one_comes_at_once_and_the_others_in_their_turn()
    {
        _dialogs.createWindow("A");
        until(0.45f);
        var veil = (DisplayObjectContainer)ApplicationLayers.getInstance().clickBlocker.getChildAt(0);
        seesOneVeil();

        until(1);
        _dialogs.createWindow("B");
        _dialogs.createWindow("C", top: true);
        Assert.Equal("C", _dialogs.currentWindow()!.getName());
        Assert.False(((DisplayObject)_dialogs.getWindow("A")!).visible);

        until(1.2f);
        Assert.True(_dialogs.onEscapeButtonClicked());
        until(1.5f);
        Assert.True(_dialogs.isWindowOpened("C"));
        _dialogs.onEscapeButtonClicked();
        Assert.False(_dialogs.isWindowOpened("C"));
        until(1.85f);
        Assert.True(((DisplayObject)_dialogs.currentWindow()!).visible);
        Assert.Equal("A", _dialogs.currentWindow()!.getName());

        until(2);
        _dialogs.onEscapeButtonClicked();
        until(2.25f);
        Assert.Equal(1, _dialogs.queueWindowsCount);
        until(2.35f);
        Assert.Equal(["create A", "open A", "create B", "create C", "open C", "close C", "close A", "open B"], _log);
        seesOneVeil();

        until(2.8f);
        _dialogs.onEscapeButtonClicked();
        until(3.4f);
        Assert.Equal(0, ApplicationLayers.getInstance().clickBlocker.numChildren);
        Assert.False(_dialogs.onEscapeButtonClicked());

        void seesOneVeil()
        {
            Assert.Equal(1, ApplicationLayers.getInstance().clickBlocker.numChildren);
            Assert.Equal(0.7f, veil.getChildAt(0).alpha, 0.01f);
            Assert.True(veil.visible);
        }
    }

    [Fact]
    public void While_others_may_not_open_a_forced_one_does()
    {
        _dialogs.showEnabled = false;
        _dialogs.createWindow("A");
        _dialogs.createWindow("unknown");
        Assert.Contains(((MemoryLog)Host.Log).Entries, static entry => entry.Message.Contains("No dialog unknown: register it in"));
        _dialogs.forceCreateWindow("B");
        Assert.Equal("B", _dialogs.currentWindow()!.getName());
        step(30);
        _dialogs.closeWindow("B");
        step(30);
        Assert.Null(_dialogs.currentWindow());

        _dialogs.lockAddDialogs();
        _dialogs.createWindow("C");
        _dialogs.unlockAddDialogs();
        _dialogs.showEnabled = true;
        Assert.Equal("A", _dialogs.currentWindow()!.getName());
        Assert.Equal(0, _dialogs.queueWindowsCount);
        Assert.Equal(["create A", "create B", "open B", "close B", "create C", "open A"], _log);
    }

    [Fact]
    public void Nothing_covers_or_closes_the_dialog_after_which_the_game_can_not_go_on()
    {
        _dialogs.add(DialogList.ERROR, typeof(Sheet));
        _dialogs.initWaitView();
        _dialogs.createWindow("A");
        _dialogs.createWindow(DialogList.ERROR, top: true);
        _dialogs.closeAll();
        _dialogs.createWindow("B", top: true);
        _dialogs.setWaitScreenVisible(true);
        step(60);
        Assert.Equal(DialogList.ERROR, _dialogs.currentWindow()!.getName());
        Assert.False(_dialogs.isWaitViewVisible);
    }

    /// <summary>Mostly the server answers after a frame or two.</summary>
    [Fact]
    public void Short_waits_are_not_seen_but_nothing_can_be_pressed()
    {
        _dialogs.initWaitView();
        var waiting = ApplicationLayers.getInstance().dialogLayerTop.children.OfType<WaitLoader>().Single();
        _dialogs.setWaitScreenVisible(true, withLoader: true);
        step(15);
        Assert.Equal(0, waiting.alpha);
        Assert.Same(waiting, waiting.stage!.findTouched(100, 100));
        step(30);
        Assert.Equal(1, waiting.alpha);
    }

    /// <summary>It would stay for ever if it opened after it has closed itself.</summary>
    [Fact]
    public void A_dialog_that_finds_nothing_to_show_goes_again()
    {
        _dialogs.add("empty", typeof(Empty));
        _dialogs.createWindow("empty");
        _dialogs.createWindow("A");
        step(25);
        Assert.Equal(["create empty", "open empty", "create A", "close empty", "open A"], _log);
    }

    void until(float seconds)
    {
        for (; _frames < seconds * 60; _frames++) step();
    }

    class Empty : Sheet
    {
        public override void initialize() => close();
    }
}
