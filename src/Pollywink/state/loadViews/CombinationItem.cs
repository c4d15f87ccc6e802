using injection;
using pellatrove.graphics.layers;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pollywink.loader;
using quorlin.display;
using quorlin.text;

namespace pollywink.state.loadViews;

/// <summary>The picture of a page of help: a few cells of a board, with one sentence.</summary>
public class CombinationItem : UIConstructor
{
    const string EMPTY = "-";

    /// <summary>Before what is turned by a quarter.</summary>
    const char UPRIGHT = '|';

    /// <summary>Before what a basket shows, smaller and a little lower.</summary>
    const char IN_BASKET = '.';
    const float BASKET_SCALE = 0.46f, BASKET_Y = 4;

    const float CELL = CellsLayer.CELL_SIZE;

    /// <summary>A single row is shown larger.</summary>
    const float ROW_SCALE = 1.3f;

    /// <summary>Takes turns below the cells.</summary>
    static readonly string[] _ground = ["cellA", "cellB"];

    [Element("Page.ContainerBoard")] protected DisplayObjectContainer? _containerBoard;
    [Element("Page.tfText")] protected TextField? _tfText;

    /// <param name="page">Names its layout, its text, and what lies on the cells, row by row.</param>
    public CombinationItem(ValueMap page)
    {
        setAtlases(AtlasManager.getInstance().getAtlases(PollywinkCoreLoader.STATE_LOADER_ATLAS));
        buildOrUpdateUI(UITemplateManager.getInstance().getTemplateData(PollywinkCoreLoader.STATE_LOADER_UI, (string)page["texture"]!));
        if (page["text"] is string text) _tfText?.text = T.text(text);
        var rows = (page["board"] as List<object?>)?.OfType<string>().Select(static row => row.Split(' ')).ToList() ?? [];
        if (rows.Count == 1) _containerBoard?.scaleX = _containerBoard.scaleY = ROW_SCALE;
        // What is larger than its cell lies over the next one, too.
        foreach (var isGround in new[] { true, false })
            foreach (var (y, row) in rows.Index())
                foreach (var (x, things) in row.Index())
                {
                    var place = (x: (x - (row.Length - 1) / 2f) * CELL, y: (y - (rows.Count - 1) / 2f) * CELL);
                    if (isGround) add(_ground[(x + y) % 2], place);
                    else foreach (var thing in things.Split('+').Where(static name => name != EMPTY)) add(thing, place);
                }
    }

    void add(string thing, (float x, float y) place)
    {
        var picture = thing.TrimStart(UPRIGHT, IN_BASKET);
        if (_containerBoard == null || _atlases!.getTexture(picture) is not { } texture) return;

        var image = new Image(texture);
        image.alignPivot("center", "center");
        (image.x, image.y) = place;
        if (thing[0] == UPRIGHT) image.rotation = MathF.PI / 2;
        if (thing[0] == IN_BASKET) (image.scaleX, image.scaleY, image.y) = (BASKET_SCALE, BASKET_SCALE, place.y + BASKET_Y);
        _containerBoard.addChild(image);
    }
}
