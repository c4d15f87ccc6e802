using corvant;
using corvant.data;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.fonts;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using quorlin.textures;
using vantex.geom;

namespace pellatrove.ui.map;

/// <summary>What a cat says, beside it. The next touch closes it, or time does.</summary>
public class BubbleCatPanel : Sprite
{
    public const string BUBBLE_BACK = "CatBubbleBg", BUBBLE_TAIL = "CatBubbleTail";
    public const int WIDTH = 400, HEIGHT = 165;
    public const uint FONT_COLOR = 0x723007;
    public const int TEXT_WIDTH_PADDING = 20, TEXT_HEIGHT_PADDING = 13;

    const int FONT_SIZE = 20;

    /// <summary>Seconds until it closes by itself.</summary>
    const float LIFETIME = 10;

    /// <summary>Seconds in which it appears.</summary>
    const float APPEAR = 0.2f;

    /// <summary>Pixels that it keeps from the top, and from the sides, where it can choose, and from the edge of the window in any case.</summary>
    const float MARGIN_TOP = 150, MARGIN_SIDE = 100, MARGIN = 8;

    /// <summary>Below the panel its picture has only a shadow.</summary>
    const float SHADOW = 6;

    /// <summary>From the panel to the cat.</summary>
    const float TAIL = 22;

    /// <summary>From the end of a side to the middle of the tail.</summary>
    const float CORNER = 40;

    /// <summary>The tail covers the edge of the panel.</summary>
    const float BORDER = 3;

    static readonly Rectangle MIDDLE = new(54, 26, 24, 20);

    protected readonly Sprite _content = new();
    protected readonly Scale9Image _imgBackground;
    protected readonly Image _tail;
    protected readonly UITextField _txtText;

    /// <summary>The cat, as this panel's parent sees it.</summary>
    protected Rectangle _catSize = new(0, 0, 0, 0);

    /// <summary>Where it is on the stage.</summary>
    protected Point _catGlobalPoint = new(0, 0);

    protected float? _stageHeight;
    DisplayObjectContainer? _touched;

    public BubbleCatPanel()
    {
        _imgBackground = new Scale9Image(new Scale9Textures(AtlasManager.uiAtlases.getTexture(BUBBLE_BACK)!, MIDDLE)) { width = WIDTH };
        _tail = new Image(AtlasManager.uiAtlases.getTexture(BUBBLE_TAIL)!);
        _tail.alignPivot("center", "top");
        _txtText = new UITextField(
            WIDTH - 2 * TEXT_WIDTH_PADDING, HEIGHT - 2 * TEXT_HEIGHT_PADDING, "", BitmapFontsManager.getInstance()!.defaultFont, FONT_SIZE, FONT_COLOR)
        {
            x = TEXT_WIDTH_PADDING, y = TEXT_HEIGHT_PADDING, autoSize = TextFieldAutoSize.VERTICAL,
        };
        foreach (var part in new DisplayObject[] { _imgBackground, _tail, _txtText }) _content.addChild(part);
        addChild(_content);
    }

    public virtual void update(string text, Rectangle catSize, Point catGlobalPoint, float? stageHeight = null)
    {
        (_catSize, _catGlobalPoint, _stageHeight) = (catSize, catGlobalPoint, stageHeight);
        _txtText.text = text;
        _imgBackground.height = _txtText.height + 2 * TEXT_HEIGHT_PADDING + SHADOW;
        Delayed.killCallsTo(close);
        Delayed.call0(LIFETIME, close);
        updatePosition();
    }

    /// <summary>Above the cat if there is room, else below it, else beside it.</summary>
    public virtual void updatePosition()
    {
        var (cat, width, panel) = (_catSize, _imgBackground.width, _imgBackground.height - SHADOW);
        var height = panel + TAIL;
        _content.x = cat.x + cat.width / 2 - width / 2;
        if (_catGlobalPoint.y - 2 * height > MARGIN_TOP)
        {
            _content.y = cat.y - height;
        }
        else if (_catGlobalPoint.y + cat.height + height < (_stageHeight ?? 0))
        {
            _content.y = cat.y + cat.height;
        }
        else
        {
            _content.y = cat.y + cat.height / 2 - height / 2;
            if (cat.x + cat.width + width < Repository.getInstance().stageWidth - MARGIN_SIDE) _content.x = cat.x + cat.width;
            else if (cat.x - width > MARGIN_SIDE) _content.x = cat.x - width;
        }
        keepInView(width);
        pointTo(cat.x + cat.width / 2 - _content.x, cat.y + cat.height / 2 - _content.y, width, panel);
    }

    void keepInView(float width)
    {
        var (left, right) = (localToGlobal(new Point(_content.x, 0)).x, localToGlobal(new Point(_content.x + width, 0)).x);
        var shift = MathF.Max(MARGIN - left, 0) - MathF.Max(right + MARGIN - Repository.getInstance().stageWidth, 0);
        _content.x += shift * width / (right - left);
    }

    /// <summary>The tail grows out of the side that is next to the cat.</summary>
    void pointTo(float x, float y, float width, float height)
    {
        var along = Math.Clamp(x, CORNER, width - CORNER);
        (_tail.x, _tail.y, _tail.rotation) = y > height ? (along, height - BORDER, 0)
            : y < 0 ? (along, BORDER, MathF.PI)
            : x < 0 ? (BORDER, height / 2, MathF.PI / 2)
            : (width - BORDER, height / 2, -MathF.PI / 2);
    }

    /// <summary>The touch that opens it must not close it.</summary>
    public virtual void show()
    {
        alpha = 0;
        TweenLite.to(this, APPEAR, new TweenLiteVars().prop("alpha", 1));
        Delayed.call0(0, addListener);
    }

    public virtual void addListener()
    {
        _touched = stage;
        _touched?.addEventListener(TouchEvent.TOUCH, closeBubbleHandler);
    }

    public virtual void closeBubbleHandler(Event @event)
    {
        if (_touched != null && ((TouchEvent)@event).getTouch(_touched, TouchPhase.BEGAN) != null) close();
    }

    /// <summary>It can be shown again.</summary>
    public virtual void close()
    {
        stopWaiting();
        removeFromParent();
    }

    public override void dispose()
    {
        stopWaiting();
        base.dispose();
    }

    void stopWaiting()
    {
        TweenLite.killTweensOf(this);
        Delayed.killCallsTo(close);
        Delayed.killCallsTo(addListener);
        _touched?.removeEventListener(TouchEvent.TOUCH, closeBubbleHandler);
        _touched = null;
    }
}
