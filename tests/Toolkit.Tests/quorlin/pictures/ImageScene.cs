using Platform;
using quorlin.display;
using quorlin.textures;
using quorlin.utils;
using vantex.geom;

namespace Toolkit.Tests.quorlin.pictures;

/// <summary>All that images, quads, panels and masks can do, side by side.</summary>
static class ImageScene
{
    public static void fill(Sprite root)
    {
        var atlas = TestAtlas.make();
        var letter = atlas.getTexture("letter")!;
        addNested(root, atlas);
        addClippedList(root, letter);
        addMasked(root, letter);
        addTransparentGroup(root, letter);
        addBlendModes(root, atlas.getTexture("ring")!);
        addPanels(root, new Scale9Textures(atlas.getTexture("panel")!, new Rectangle(8, 8, 16, 16)));
        addPartsAndSkews(root, letter);
        addBatch(root, letter);
        addMesh(root, atlas);
        addCompressed(root);
    }

    static void addNested(Sprite root, TextureAtlas atlas)
    {
        var outer = at(root, new Sprite(), 50, 50);
        outer.rotation = 0.3f;
        var inner = at(outer, new Sprite(), 0, 0);
        (inner.scaleX, inner.scaleY) = (0.8f, 1.5f);
        at(outer, new Quad(90, 10, 0x40C0FF), -45, 20);
        at(inner, new Image(atlas.getTexture("letter")!), -52, -16);
        at(inner, new Image(atlas.getTexture("turned")!), 16, -16).scaleX = -1;
        at(inner, new Image(atlas.getTexture("turned")!), 20, -16);
    }

    static void addClippedList(Sprite root, SubTexture letter)
    {
        var list = at(root, new Sprite(), 110, 10);
        list.clipRect = new Rectangle(0, 0, 60, 80);
        at(list, new Quad(200, 200, 0x203040), -50, -50);
        for (var i = 0; i < 4; i++)
            at(list, new Image(letter), i * 10, i * 36 - 20);
        at(root, new Quad(30, 6, Color.RED), 150, 80);
    }

    static void addMasked(Sprite root, SubTexture letter)
    {
        var group = at(root, new Sprite(), 190, 10);
        var shape = at(group, new Quad(40, 40), 40, 0);
        shape.rotation = 0.785398f;
        var seen = at(group, new Image(letter), 0, 0);
        (seen.width, seen.height) = (80, 60);
        seen.mask = shape;
    }

    /// <summary>Each picture of a group fades by itself: where two overlap, both are seen.</summary>
    static void addTransparentGroup(Sprite root, SubTexture letter)
    {
        var group = at(root, new Sprite(), 290, 10);
        group.alpha = 0.5f;
        at(group, new Image(letter), 0, 0);
        at(group, new Image(letter), 16, 16).alpha = 0.5f;
        at(group, new Quad(20, 60, Color.LIME), 50, 0);
        at(group, new Quad(20, 60, Color.LIME), 75, 0).alpha = 0;
    }

    static void addBlendModes(Sprite root, SubTexture ring)
    {
        string[] modes = ["normal", "none", "add", "multiply", "screen", "erase", "mask", "below"];
        for (var i = 0; i < modes.Length; i++)
        {
            at(root, new Quad(22, 40, 0x806040), 10 + i * 45, 100);
            var image = at(root, new Image(ring), 12 + i * 45, 104);
            (image.blendMode, image.alpha, image.color) = (modes[i], 0.8f, 0xFFFFC0);
        }
    }

    static void addPanels(Sprite root, Scale9Textures textures)
    {
        (float x, float width, float height, float scale)[] panels =
            [(10, 100, 60, 1), (120, 32, 32, 1), (160, 10, 60, 1), (180, 80, 60, 2)];
        foreach (var (x, width, height, scale) in panels)
        {
            var panel = at(root, new Scale9Image(textures, scale), x, 155);
            (panel.width, panel.height) = (width, height);
        }
        at(root, new Scale9Image(textures), 270, 155).alpha = 0.4f;
    }

    static void addPartsAndSkews(Sprite root, SubTexture letter)
    {
        var part = at(root, new Image(letter), 320, 155);
        part.setTexCoordsTo(0, 0, 0);
        part.setTexCoordsTo(3, 0.75f, 0.5f);
        part.applyUVChanges();
        (part.width, part.height) = (48, 32);

        var skewed = at(root, new Image(letter), 0, 0);
        skewed.alignPivot("center", "bottom");
        var matrix = new Matrix();
        matrix.setTo(1.2f, 0.3f, -0.6f, 1, 420, 200);
        skewed.transformationMatrix = matrix;
    }

    static void addBatch(Sprite root, SubTexture letter)
    {
        var batch = at(root, new QuadBatch(), 10, 230);
        batch.beginUpdate();
        var stamp = new QImage(letter) { color = 0xC0FFFF };
        for (var i = 0; i < 5; i++)
        {
            (stamp.x, stamp.y, stamp.rotation, stamp.scaleX) = (30 + i * 36, 0, i * 0.2f, 1 - i * 0.15f);
            batch.addImage(stamp);
        }
        batch.endUpdate();
        batch.alpha = 0.7f;
    }

    static void addMesh(Sprite root, TextureAtlas atlas)
    {
        var mesh = at(root, new MeshSprite(), 250, 250);
        mesh.initMesh(2);
        var matrix = new Matrix();
        for (var i = 0; i < 4; i++)
        {
            var quad = new MeshDisplay(atlas.getTexture(i % 2 == 0 ? "letter" : "panel")!, 16, 16);
            mesh.add(quad);
            matrix.createBox(1, 1, 0.4f * i, i * 22, 0);
            quad.SetMatrix(matrix);
            quad.setColor(1, 1 - i * 0.2f, 1, 1 - i * 0.2f);
            quad.active = i != 2;
            mesh.setDisplayIndex(quad, 0);
        }
        mesh.updateMesh();
    }

    /// <summary>The same compressed picture, unpacked by the graphics card and by us.</summary>
    static void addCompressed(Sprite root)
    {
        var image = new Image(QuorlinTexture.fromBitmapData(AtfToBitmapData.convertToBitmap(CompressedPicture.make())));
        at(root, image, 370, 240).scaleX = image.scaleY = 6;
        image = new Image(Picture.Dxt5Works ? QuorlinTexture.fromAtfData(CompressedPicture.make())! : image.texture!);
        at(root, image, 425, 240).scaleX = image.scaleY = 6;
    }

    static T at<T>(DisplayObjectContainer parent, T child, float x, float y) where T : DisplayObject
    {
        (child.x, child.y) = (x, y);
        parent.addChild(child);
        return child;
    }
}
