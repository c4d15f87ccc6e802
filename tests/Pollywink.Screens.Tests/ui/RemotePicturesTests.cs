using pellatrove.assets;
using pellatrove.quorlin.images;
using Platform;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.ui;

public class RemotePicturesTests
{
    const string PICTURE = "misc/level_backgrounds/back_3.jpg";

    [Fact]
    public void A_picture_lives_as_long_as_somebody_shows_it()
    {
        using var game = new StartedGame();
        var arrived = 0;
        var first = new ImageLoader(PICTURE, 40, 0, () => arrived++);
        var second = new ImageLoader(PICTURE, 0, 50, () => arrived++);
        game.waitUntil(() => arrived == 2);
        Assert.Equal(40, first.width);
        Assert.Equal(50, second.height);

        first.dispose();
        first.dispose();
        Assert.NotNull(AssetManager.getTexture(PICTURE));
        second.dispose();
        Assert.Null(AssetManager.getTexture(PICTURE));
    }

    [Fact]
    public void Nobody_shows_a_picture_that_comes_too_late()
    {
        using var game = new StartedGame();
        var late = new ImageLoader(PICTURE, loadCompleteCallback: () => Assert.Fail("It was disposed."));
        late.dispose();
        var arrived = false;
        _ = new ImageLoader("misc/level_backgrounds/back_4.jpg", loadCompleteCallback: () => arrived = true);
        game.waitUntil(() => arrived);
        game.step(10);
        Assert.Null(AssetManager.getTexture(PICTURE));
        Assert.Equal(0, late.numChildren);
        Assert.Empty(Host.Faults);
    }
}
