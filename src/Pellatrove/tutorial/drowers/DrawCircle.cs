using System;
using pellatrove.ui;
using quorlin.display;
using quorlin.textures;
using vantex.geom;

namespace pellatrove.tutorial.drowers;

/// <summary>Dims all but a circle around a thing.</summary>
public class DrawCircle : DrowerBase
{
    public const string SUBTEXTURE_CIRCLE_MASK_SECTOR = "TutorCircleMask";
    public const double CIRCLE_MASK_SECTOR_SIZE = 150;
    public const double CIRCLE_MASK_ALPHA = 0.5;

    /// <summary>One picture serves for all four quarters.</summary>
    public static readonly double[] ROTATIONS = [0, Math.PI / 2, Math.PI, -Math.PI / 2];

    protected readonly DisplayObject _sprite;
    protected readonly int _x, _y, _radius;
    protected readonly QuorlinTexture _holeSector;

    public DrawCircle(DisplayObject sprite, int x, int y, int radius)
    {
        (_sprite, _x, _y, _radius) = (sprite, x, y, radius);
        _holeSector = AtlasManager.getInstance().getAtlases("quorlinLibs/dialogAtlas.zip").getTexture(SUBTEXTURE_CIRCLE_MASK_SECTOR)!;
        _quad = quadFatory(2, 2);
    }

    public override void render()
    {
        _viewBlocker.reset();
        var centre = place(_x);
        var radius = place(_x + _radius).x - centre.x;
        foreach (var rotation in ROTATIONS) addQuarter(centre, radius, (float)rotation);

        var (left, top, right, bottom) = (centre.x - radius, centre.y - radius, centre.x + radius, centre.y + radius);
        addImage(0, 0, _repository.stageWidth, top);
        addImage(0, bottom, _repository.stageWidth, _repository.stageHeight - bottom);
        addImage(0, top, left, 2 * radius);
        addImage(right, top, _repository.stageWidth - right, 2 * radius);
        addTaget(left, top, 2 * radius, 2 * radius);
    }

    void addQuarter(Point centre, float radius, float rotation)
    {
        const float size = (float)CIRCLE_MASK_SECTOR_SIZE;
        _viewBlocker.addImage(new Image(_holeSector)
        {
            pivotX = size, pivotY = size, x = centre.x, y = centre.y,
            scaleX = radius / size, scaleY = radius / size, rotation = rotation, alpha = (float)CIRCLE_MASK_ALPHA,
        });
    }

    Point place(int x) => _viewBlocker.globalToLocal(_sprite.localToGlobal(new Point(x, _y)));
}
