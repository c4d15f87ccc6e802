using pellatrove.misc;
using Xunit;

namespace pellatrove.ui;

/// <summary>Everybody hears of a new window size, and the console can try out others.</summary>
public class GameResizerTests : ScreenTestBase
{
    [Fact]
    public void A_size_from_the_console_stays_until_auto()
    {
        ApplicationConfig.getInstance().init(new ValueMap { ["mobile"] = true });
        var resizer = _repository.resizer;
        var heard = 0;
        resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, _ => heard++);

        resizer.resizeCommand("ipad", 1, false);
        resizer.resize(1000, 700);
        Assert.Equal((768, 1024, true, 2), (_repository.stageWidth, _repository.stageHeight, _repository.isPortrait, heard));

        foreach (var wrong in (string[])["63x800", "800", "ax9", ""]) resizer.resizeCommand(wrong, 1, true);
        resizer.resizeCommand("800x600", 0.05, true);
        Assert.Equal(2, heard);

        resizer.resizeCommand("auto", 1, false);
        resizer.resize(20, 10);
        Assert.Equal((32, 32, false), (_repository.stageWidth, _repository.stageHeight, _repository.isPortrait));
        Assert.True(_repository.isMobile);
    }
}
