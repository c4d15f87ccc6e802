/*
 * Opens the alert dialog over a running level, with a cancel text or without one, and checks which
 * callback each button runs. The callbacks append to one string, so the test sees both which
 * answer was given and how often.
 */
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

public class AlertDialogTests
{
    /// <summary>With one answer, its button stands in the middle.</summary>
    [Theory]
    [InlineData("No", "ButtonExit", "no")]
    [InlineData("No", "ButtonContinue", "yes")]
    [InlineData(null, "ButtonContinue", "yes")]
    public void Each_button_gives_its_answer_and_closes(string? cancel, string button, string expected)
    {
        using var game = new StartedGame(opensDialogs: true);
        var answers = "";
        game.play(1);
        game.windows.createWindow(DialogList.ALERT_DIALOG, new AlertDialogParams
        {
            textOk = "Yes", textCancel = cancel, onOk = () => answers += "yes", onCancel = () => answers += "no",
        });
        game.step(30);
        // Pressed twice on purpose: if the closing dialog still took presses, the string would
        // read "yesyes" or "nono".
        game.press(button);
        game.press(button);
        game.step(30);
        Assert.Equal(expected, answers);
        Assert.Null(game.windows.currentWindow());
        Assert.Empty(Host.Faults);
    }
}
