using pellatrove.domain;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.fonts;
using quorlin.display;
using quorlin.text;
using quorlin.textures;
using vantex.geom;

namespace pellatrove.ui.hint;

/// <summary>The bubble of a tooltip, with an arrow at the point that it speaks of.</summary>
public class HintEXView : Sprite
{
    public static readonly int ARROW_PIVOT = 10, PADDING_X_TEXT = 5, PADDING_Y_TEXT = 6;

    /// <summary>How far it stays from the sides of the window, how far the arrow reaches into it, and the least width of its text.</summary>
    const int MARGIN = 15, OVERLAP = 5, LEAST_WIDTH = 100;

    /// <summary>Letters begin a little to the right of their place.</summary>
    const int BEARING = 3;

    /// <summary>The shorter and the longer side of a window in which it is as large as it was drawn. In a larger one it grows.</summary>
    const float WINDOW_SHORT = 640, WINDOW_LONG = 850;

    const int FONT_SIZE = 14;
    const uint COLOR = 0x1887AA;

    protected readonly Scale9Image imgBack;
    protected readonly Image imgArrow;
    protected readonly UITextField txtMessage;
    protected Point? _globalPoint;
    protected string _text = "";

    public HintEXView(int maxWidth)
    {
        name = "HintEXView";
        touchable = false;
        var pictures = AtlasManager.uiAtlases;
        imgBack = new Scale9Image(new Scale9Textures(pictures.getTexture("HintTemplateBg")!, new Rectangle(10, 10, 9, 14)));
        imgArrow = new Image(pictures.getTexture("HintTemplateArrow")!);
        var font = BitmapFontsManager.getInstance()!.defaultFont;
        txtMessage = new UITextField(Math.Max(maxWidth, LEAST_WIDTH), 100, "", font, FONT_SIZE, COLOR)
        {
            vAlign = VAlign.CENTER,
            hAlign = HAlign.CENTER,
            autoSize = TextFieldAutoSize.VERTICAL,
        };
        addChild(imgBack);
        addChild(imgArrow);
        addChild(txtMessage);
    }

    public virtual string? text
    {
        set
        {
            if (value == _text) return;

            txtMessage.text = _text = value ?? "";
            if (_globalPoint != null) arrange(_globalPoint);
        }
    }

    public virtual void addToStage(Point globalPoint)
    {
        _globalPoint = new Point(globalPoint.x, globalPoint.y < 0 ? 10 : globalPoint.y);
        arrange(_globalPoint);
        ApplicationLayers.getInstance().hintsLayer.addChild(this);
    }

    public virtual void removeFromStage() => removeFromParent(true);

    /// <summary>Above the point, or below it where there is no room.</summary>
    void arrange(Point place)
    {
        var screen = Repository.getInstance();
        var (shorter, longer) = (Math.Min(screen.stageWidth, screen.stageHeight), Math.Max(screen.stageWidth, screen.stageHeight));
        var scale = Math.Max(1, Math.Min(shorter / WINDOW_SHORT, longer / WINDOW_LONG));
        scaleX = scaleY = scale;
        var point = new Point(place.x / scale, place.y / scale);
        txtMessage.width = Math.Min(txtMessage.width, txtMessage.textBounds.width + BEARING);
        imgBack.width = txtMessage.width + 2 * PADDING_X_TEXT;
        imgBack.height = txtMessage.height + 2 * PADDING_Y_TEXT;

        var isBelow = point.y <= imgBack.height + ARROW_PIVOT;
        imgArrow.rotation = isBelow ? MathF.PI : 0;
        imgArrow.x = point.x - ARROW_PIVOT + (isBelow ? imgArrow.width : 0);
        imgArrow.y = point.y - ARROW_PIVOT + (isBelow ? imgArrow.height : 0);
        imgBack.y = isBelow ? imgArrow.y - OVERLAP : imgArrow.y - imgBack.height + OVERLAP;

        imgBack.x = point.x - (int)(imgBack.width / 2);
        var right = screen.stageWidth / scale - MARGIN;
        if (imgBack.x + imgBack.width >= right) imgBack.x = right - imgBack.width;
        if (imgBack.x < 0) imgBack.x = MARGIN;
        (txtMessage.x, txtMessage.y) = (imgBack.x + PADDING_X_TEXT, imgBack.y + PADDING_Y_TEXT);
    }
}
