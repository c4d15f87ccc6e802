using injection;
using pellatrove.game.fuuu;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

public class MovedButtonsTests
{
    /// <summary>Where nobody sells anything and nobody has friends, some buttons stand elsewhere than in their layout.</summary>
    [Theory]
    [InlineData(DialogList.SETTINGS_DIALOG, "ButtonSupport")]
    [InlineData(DialogList.SETTINGS_DIALOG_SMALL, "ButtonExit")]
    [InlineData(DialogList.RETRY_DIALOG, "ButtonRetry")]
    [InlineData(DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG, "ButtonExtend")]
    public void A_button_in_the_place_of_two_stays_there_under_the_pointer(string name, string part)
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        game.windows.createWindow(name, name == DialogList.RETRY_DIALOG
            ? new LevelLoseWindowParams(game.level, sendEndLevel: false, game.level.injector!.Get<FuuuChecker>(), null)
            : null);
        var button = game.waitForDialog().getButton("PopupCanvas." + part)!;
        Assert.Equal(0, button.x + button.width / 2, 1f);

        // The pointer comes, and goes.
        (button.state, button.state) = ("over", "up");
        game.step(20);
        Assert.Equal(0, button.x + button.width / 2, 1f);
    }
}
