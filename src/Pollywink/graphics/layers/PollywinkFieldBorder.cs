using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.graphics.layers.border;
using quorlin.display;
using quorlin.textures;

namespace pollywink.graphics.layers;

/// <summary>The rails around this game's boards. They lie wholly outside the cells.</summary>
public class PollywinkFieldBorder : FieldBorder
{
    const float HALF_CELL = CellsLayer.CELL_SIZE / 2f;

    public override void initElementsConfigs()
    {
        var line = createImage("border/line");
        add(LINE, line, HALF_CELL + line.texture!.height / 2, linePadding: 0, createImage("border/line"));

        // Lies round a corner, of which it covers half its own size on both sides.
        var outer = createImage("border/corner_out");
        add(OUT, outer, HALF_CELL, outer.texture!.width / 2);

        // Was drawn as seen from the hole that it lies in, and not from the cell at its corner.
        var inner = createImage("border/corner_in");
        var size = inner.texture!.width;
        inner.setTexCoordsTo(0, 1, 1);
        inner.setTexCoordsTo(3, 0, 0);
        inner.applyUVChanges();
        add(IN, inner, HALF_CELL + size / 2, size);
    }

    /// <param name="clipped">For a piece that may be cut off, the same picture once more.</param>
    void add(string key, Image image, float padding, float linePadding, Image? clipped = null) =>
        _elementsConfigs[key] = new BorderElementConfig(key, image, clipped, padding, linePadding, clipped != null);

    static Image createImage(string name)
    {
        var image = new Image(new SubTexture(GraphicsFactory.getTextureAtlas()!.texture, GraphicsFactory.getRegionByName(name)!));
        image.alignPivot("center", "center");
        return image;
    }
}
