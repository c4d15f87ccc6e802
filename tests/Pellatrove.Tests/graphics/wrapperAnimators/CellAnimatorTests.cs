using pellatrove.game;
using pellatrove.game.data;
using pellatrove.graphics.layers;
using quorlin.display;
using Xunit;

namespace pellatrove.graphics.wrapperAnimators;

public class CellAnimatorTests
{
    /// <summary>Shows one picture at every place.</summary>
    sealed class OnePicture(bool reverts, bool rotates) : BaseCellLayer("one")
    {
        public readonly Sprite picture = new() { x = 5, y = 7 };
        public override DisplayObject? getView(int posX, int posY) => picture;
        public override bool getRevert() => reverts;
        public override bool getRotate() => rotates;
    }

    [Theory]
    [InlineData("0,0 1,0 2,0", 0, 0.5, 64, 0, 0)]
    [InlineData("0,0 3,0 3,1", 0, 0.25, 96, 0, 0)]
    [InlineData("0,0 3,0 3,1", 0, 0.75, 192, 32, 0)]
    [InlineData("1,1 1,1 0,1", 0, 1.0, -64, 0, 0)]
    [InlineData("2,2 2,2", 0, 1.0, 0, 0, 0)]
    // Around 1,1, by one quarter and by two. On its way the platform is smaller.
    [InlineData("2,1 1,2", 1, 0.5, -25.986, 38.014, 0.785)]
    [InlineData("2,1 1,2", 1, 1.0, -64, 64, 1.571)]
    [InlineData("1,1 1,1", 1, 0.5, 0, 0, 0.785)]
    [InlineData("2,1 1,0 0,1", -1, 0.75, -102.014, -38.014, -2.356)]
    public void Each_stretch_takes_the_same_part_of_the_time(
        string way, int quarters, float progress, float x, float y, float rotation)
    {
        var ground = new OnePicture(reverts: true, rotates: true);
        var load = new OnePicture(reverts: false, rotates: false);
        List<Position> places = [.. way.Split(' ').Select(place => new Position(place[0] - '0', place[2] - '0'))];
        var animator = new CellAnimator(new GameCell(0, 0), places, quarters * MathF.PI / 2, new CellsLayer(), new StoneLayer(), [ground, load])
        {
            progress = progress,
        };

        Assert.Equal(5 + x, ground.picture.x, 0.01f);
        Assert.Equal(7 + y, ground.picture.y, 0.01f);
        Assert.Equal(rotation, ground.picture.rotation, 0.001f);
        Assert.Equal(0, load.picture.rotation);

        animator.onComplete();
        Assert.Equal((5, 7), (ground.picture.x, ground.picture.y));
        Assert.Equal(5 + x, load.picture.x, 0.01f);
        Assert.Equal(7 + y, load.picture.y, 0.01f);
    }
}
