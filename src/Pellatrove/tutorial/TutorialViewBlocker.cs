using pellatrove.ui;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>Dims the screen in a lesson. Touches reach only what lies in its holes.</summary>
public class TutorialViewBlocker : Sprite
{
    public const string SUBTEXTURE_CIRCLE_MASK_SECTOR = "TutorCircleMask";
    public const float DARKNESS = 0.5f;

    protected readonly Quad _quad = new(2, 2, 0) { alpha = DARKNESS };

    /// <summary>Dark beyond a quarter of a circle, whose middle is its lower right corner.</summary>
    protected Image? _sector;

    /// <summary>Its holes.</summary>
    public List<Rectangle> targeted { get; private set; } = [];

    protected QuadBatch? _quadBatch, _imageBatch;

    /// <summary>What is dimmed reaches to all sides of the screen, so only holes are to be looked for.</summary>
    public override DisplayObject? hitTest(Point localPoint, bool forTouch = false)
    {
        if (forTouch && !(visible && touchable) || targeted.Exists(hole => hole.containsPoint(localPoint))) return null;

        return getBounds(this).containsPoint(localPoint) ? this : null;
    }

    public virtual void addTargetedRect(Rectangle rectangle) => targeted.Add(rectangle);

    public virtual void reset()
    {
        _quadBatch?.reset();
        _imageBatch?.reset();
        targeted = [];
    }

    /// <summary>Dims a part of the screen.</summary>
    public virtual void addQuad(Rectangle part)
    {
        (_quad.x, _quad.y, _quad.width, _quad.height) = (part.x, part.y, part.width, part.height);
        (_quadBatch ??= addBatch()).addQuad(_quad);
    }

    /// <summary>Dims the outer side of a part of a hole, softly.</summary>
    /// <param name="width">Goes to the left when it is below 0; so does the height upwards.</param>
    /// <param name="isSide">The darkness lies along the part's upper or left side, not in a round corner.</param>
    public virtual void addImage(float x, float y, float width, float height, (bool upper, bool left) isSide = default)
    {
        _sector ??= loadSector();
        _sector.setTexCoordsTo(0, isSide.upper ? 1 : 0, isSide.left ? 1 : 0);
        _sector.setTexCoordsTo(3, 1, 1);
        _sector.applyUVChanges();
        (_sector.x, _sector.y) = (x, y);
        (_sector.scaleX, _sector.scaleY) = (width / _sector.texture!.width, height / _sector.texture.height);
        (_imageBatch ??= addBatch()).addImage(_sector);
    }

    static Image loadSector() => new(AtlasManager.dialogAtlases.getTexture(SUBTEXTURE_CIRCLE_MASK_SECTOR)!) { alpha = DARKNESS };

    QuadBatch addBatch() => (QuadBatch)addChild(new QuadBatch());
}
