using pellatrove.net;
using pellatrove.windows;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>What the player learns when the server can't be reached, and what his answer leads to.</summary>
public class ConnectDialogTests
{
    readonly List<string> _done = [];

    [Theory]
    [InlineData("ButtonUpdate", "retry 1, retry 2")]
    [InlineData("ButtonClose", "cancel 1, cancel 2")]
    [InlineData(null, "cancel 1, cancel 2")]
    public void One_dialog_answers_all_who_ask_while_it_is_open(string? button, string expected)
    {
        using var game = begin();
        ConnectDialog.show(note("retry 1"), note("cancel 1"));
        ConnectDialog.show(note("retry 2"), note("cancel 2"));
        Assert.True(ConnectDialog.showIfOffline());
        Assert.Equal(0, game.windows.queueWindowsCount);
        game.step(40);
        if (button == null) game.windows.onEscapeButtonClicked();
        else game.press(button);
        Assert.Equal(expected, string.Join(", ", _done));
        game.step(30);
        Assert.Null(game.windows.currentWindow());
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void Who_fails_again_at_once_asks_again()
    {
        using var game = begin();
        ConnectDialog.show(() => ConnectDialog.show(note("first")));
        ConnectDialog.show(() => ConnectDialog.show(note("second")));
        game.step(40);
        game.press("ButtonUpdate");
        Assert.Empty(_done);
        game.step(40);
        game.press("ButtonUpdate");
        Assert.Equal(["first", "second"], _done);
    }

    /// <summary>A caller without a way to give up leaves the player only one button.</summary>
    [Theory]
    [InlineData(true, true, "ButtonUpdate", "retry")]
    [InlineData(true, true, "ButtonClose", "reject")]
    [InlineData(true, false, "ButtonUpdate", "retry")]
    [InlineData(false, true, "ButtonUpdate", "reject")]
    public void A_failed_call_is_sent_again_or_given_up(bool canRetry, bool canReject, string button, string expected)
    {
        using var game = begin();
        var method = new Method("user.get");
        method.setOnNetworkErrorHandlers(
            canRetry ? _ => _done.Add("retry") : null, canReject ? _ => _done.Add("reject") : null);
        game.windows.setWaitScreenVisible(true);
        ConnectDialog.showOnWebError(new MethodQueueNode(method, null));
        game.step(40);
        var dialog = (ConnectDialog)game.windows.currentWindow()!;
        Assert.Equal(canRetry && canReject, dialog.getElement("PopupCanvas.ButtonClose")!.visible);
        game.press(button);
        Assert.Equal([expected], _done);
    }

    [Fact]
    public void The_login_dialog_tells_its_opener_when_it_closes()
    {
        using var game = begin();
        FBConnectDialog.showDialog(note("closed"));
        FBConnectDialog.showDialog(note("another"));
        game.step(40);
        var dialog = (FBConnectDialog)game.windows.currentWindow()!;
        Assert.Equal("You're logged out.", dialog.getTextField("PopupCanvas.tfText")!.text);
        game.press("ButtonUpdate");
        game.step(40);
        Assert.Equal(["closed"], _done);
        Assert.Null(game.windows.currentWindow());
    }

    static StartedGame begin()
    {
        var game = new StartedGame(opensDialogs: true);
        game.play(1);
        return game;
    }

    System.Action note(string what) => () => _done.Add(what);
}
