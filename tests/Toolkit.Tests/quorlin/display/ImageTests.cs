using Platform;
using quorlin.display;
using quorlin.textures;
using vantex.geom;
using Xunit;

namespace Toolkit.Tests.quorlin.display;

public sealed class ImageTests : StageTestBase
{
    static SubTexture texture(int width, int height) =>
        QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(Picture.FromPixels(width, height, new Rgba8[width * height])));

    [Fact]
    public void ASkewedImageIsMeasuredAndTouchedWhereItIsSeen()
    {
        var matrix = new Matrix();
        matrix.setTo(0, 2, -1, 1, 100, 50);
        var image = new Image(texture(30, 20)) { transformationMatrix = matrix };
        _root.addChild(image);

        // Corners at (100, 50), (100, 110), (80, 70) and (80, 130).
        Assert.Equal("Rectangle(80,50 20x80)", image.bounds.toString());
        Assert.Same(image, _stage.getObjectUnderPoint(new Point(90, 100)));
        Assert.Equal("(x=15, y=10)", image.globalToLocal(new Point(90, 90)).toString());
    }

    [Fact]
    public void ANewPictureStaysInsideItsList()
    {
        var list = new Sprite { clipRect = new Rectangle(0, 0, 50, 50) };
        _root.addChild(list);
        var photo = new Image(texture(10, 10)) { name = "photo" };
        list.addChild(photo);

        photo.texture = texture(20, 20);

        Assert.Contains("in mask", Host.Listing().Split('\n').Single(static l => l.Contains("photo")));
    }

    [Fact]
    public void AnImageMayShowAPartOfItsTexture()
    {
        var image = new Image(texture(100, 100));
        image.setTexCoords(0, new Point(0.25f, 0.5f));
        image.setTexCoords(3, new Point(0.75f, 0.875f));
        image.applyUVChanges();

        Assert.Equal([new(0.25f, 0.125f), new(0.75f, 0.125f), new(0.25f, 0.5f), new(0.75f, 0.5f)], image.uv);
    }

    /// <summary>All slices of panels are one texture.</summary>
    [Fact]
    public void ATextureThatHasChangedCanBeShownAgain()
    {
        var slices = new Scale9Textures(texture(30, 30), new Rectangle(10, 5, 8, 7));
        var image = new Image(slices.topLeft);
        Assert.Equal((10, 5), (image.width, image.height));

        image.forceUpdateTexture(slices.middleCenter);
        Assert.Equal((8, 7), (image.width, image.height));
    }

    [Fact]
    public void AColourGivenBeforeAddingIsShown()
    {
        _root.addChild(new Quad(10, 10) { name = "quad", color = 0xFF0000 });

        Assert.Contains("#ff0000ff", Host.Listing());
    }

    [Fact]
    public void APanelHasItsNewSizeAtOnceAndOneMesh()
    {
        var panel = new Scale9Image(new Scale9Textures(texture(30, 30), new Rectangle(10, 10, 10, 10)));
        _root.addChild(panel);
        Assert.Equal((30, 30), (panel.width, panel.height));

        (panel.x, panel.width, panel.height) = (5, 200, 15);

        Assert.True(new Rectangle(5, 0, 200, 15).equals(panel.bounds));
        Host.Step();
        Assert.EndsWith("205,15 5,15\n1 draw calls\n", Host.Listing());
    }

    [Fact]
    public void QuadsOfAMeshFollowItsAlphaAndOrder()
    {
        var sprite = new MeshSprite { alpha = 0.5f };
        _root.addChild(sprite);
        sprite.initMesh(1);
        MeshDisplay[] quads = [.. Enumerable.Range(0, 3).Select(static i => new MeshDisplay(texture(10, 10), 0, 0) { active = i != 1 })];
        foreach (var quad in quads)
            sprite.add(quad);
        sprite.setDisplayIndex(quads[2], 0);
        var matrix = new Matrix();
        matrix.translate(40, 0);
        quads[1].SetMatrix(matrix);
        sprite.updateMesh();

        Assert.Equal([1, 2, 0], quads.Select(sprite.getDisplayIndex));
        Assert.True(new Rectangle(0, 0, 10, 10).equals(sprite.bounds));
        Assert.Contains("7f", Host.Listing());

        quads[1].active = true;
        sprite.updateMesh();
        Assert.Equal(50, sprite.bounds.width);
    }

    [Fact]
    public void APoolIsFilledAheadAndNeverFails()
    {
        var pool = new Node("pools").Add<ImagePool>();
        Assert.Same(pool, ImagePool.instance);
        Host.Step();
        var pooled = Enumerable.Range(0, DisplayPool<Image>.IMAGES_PER_FRAME + 1).Select(_ => pool.fromPool()).ToHashSet();

        Assert.Equal(DisplayPool<Image>.IMAGES_PER_FRAME + 1, pooled.Count);
        Assert.Empty(Host.Faults);
    }
}
