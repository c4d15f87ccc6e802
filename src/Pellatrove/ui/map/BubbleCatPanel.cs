using pellatrove.domain;
using pellatrove.game;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.fonts;
using quorlin.display;
using quorlin.events;
using vantex.geom;

namespace pellatrove.ui.map;

/// <summary>What a cat says, beside it. The next touch closes it, or time does.</summary>
public class BubbleCatPanel : Sprite
{
    public const string BUBBLE_BACK = "CatBubbleBg";
    public const int WIDTH = 400, HEIGHT = 165;
    public const uint FONT_COLOR = 0x723007;
    public const int TEXT_WIDTH_PADDING = 20, TEXT_HEIGHT_PADDING = 13;

    const int FONT_SIZE = 20;

    /// <summary>Seconds until it closes by itself.</summary>
    const float LIFETIME = 10;

    /// <summary>Pixels that it keeps from the top, and from the sides.</summary>
    const float MARGIN_TOP = 150, MARGIN_SIDE = 100;

    protected readonly Sprite _content = new();
    protected readonly Image _imgBackground;
    protected readonly UITextField _txtText;

    /// <summary>The cat, as this panel's parent sees it.</summary>
    protected Rectangle _catSize = new(0, 0, 0, 0);

    /// <summary>Where it is on the stage.</summary>
    protected Point _catGlobalPoint = new(0, 0);

    protected float? _stageHeight;
    DisplayObjectContainer? _touched;

    public BubbleCatPanel()
    {
        var texture = AtlasManager.uiAtlases.getTexture(BUBBLE_BACK)!;
        _imgBackground = new Image(texture) { width = WIDTH, height = HEIGHT };
        _txtText = new UITextField(
            WIDTH - 2 * TEXT_WIDTH_PADDING, HEIGHT - 2 * TEXT_HEIGHT_PADDING, "", BitmapFontsManager.getInstance()!.defaultFont, FONT_SIZE, FONT_COLOR)
        {
            x = _imgBackground.x + TEXT_WIDTH_PADDING, y = _imgBackground.y + TEXT_HEIGHT_PADDING, autoScale = true,
        };
        _content.addChild(_imgBackground);
        _content.addChild(_txtText);
        addChild(_content);
    }

    public virtual void update(string text, Rectangle catSize, Point catGlobalPoint, float? stageHeight = null)
    {
        (_catSize, _catGlobalPoint, _stageHeight) = (catSize, catGlobalPoint, stageHeight);
        _txtText.text = text;
        Delayed.killCallsTo(close);
        Delayed.call0(LIFETIME, close);
        updatePosition();
    }

    /// <summary>Above the cat if there is room, else below it, else beside it.</summary>
    public virtual void updatePosition()
    {
        var (cat, width, height) = (_catSize, _content.width, _content.height);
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
    }

    /// <summary>The touch that opens it must not close it.</summary>
    public virtual void show() => Delayed.call0(0, addListener);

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
        Delayed.killCallsTo(close);
        Delayed.killCallsTo(addListener);
        _touched?.removeEventListener(TouchEvent.TOUCH, closeBubbleHandler);
        _touched = null;
    }
}
