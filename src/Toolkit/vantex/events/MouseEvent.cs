using System.Globalization;

namespace vantex.events;

/// <summary>A mouse action as the bus tells it; the display list has touch events of its own.</summary>
public class MouseEvent : Event
{
    public const string DOUBLE_CLICK = "doubleClick";
    public const string CLICK = "click";
    public const string MIDDLE_CLICK = "middleClick";
    public const string MIDDLE_MOUSE_DOWN = "middleMouseDown";
    public const string MIDDLE_MOUSE_UP = "middleMouseUp";
    public const string MOUSE_DOWN = "mouseDown";
    public const string MOUSE_MOVE = "mouseMove";
    public const string MOUSE_OUT = "mouseOut";
    public const string MOUSE_OVER = "mouseOver";
    public const string MOUSE_UP = "mouseUp";
    public const string MOUSE_WHEEL = "mouseWheel";
    public const string RIGHT_CLICK = "rightClick";
    public const string RIGHT_MOUSE_DOWN = "rightMouseDown";
    public const string RIGHT_MOUSE_UP = "rightMouseUp";
    public const string ROLL_OUT = "rollOut";
    public const string ROLL_OVER = "rollOver";

    public const int efLeftDown = 1;
    public const int efShiftDown = 2;
    public const int efCtrlDown = 4;
    public const int efAltDown = 8;
    public const int efCommandDown = 16;

    public bool altKey;
    public bool buttonDown;
    public int clickCount;
    public bool commandKey;
    public bool ctrlKey;
    public int delta;
    public float localX;
    public float localY;
    public object? relatedObject;
    public bool shiftKey;
    public float stageX;
    public float stageY;

    public MouseEvent(string type, bool bubbles = true, bool cancelable = false, float localX = 0, float localY = 0,
        object? relatedObject = null, bool ctrlKey = false, bool altKey = false, bool shiftKey = false,
        bool buttonDown = false, int delta = 0, bool commandKey = false, int clickCount = 0)
        : base(type, bubbles, cancelable)
    {
        this.localX = localX;
        this.localY = localY;
        this.relatedObject = relatedObject;
        this.ctrlKey = ctrlKey;
        this.altKey = altKey;
        this.shiftKey = shiftKey;
        this.buttonDown = buttonDown;
        this.delta = delta;
        this.commandKey = commandKey;
        this.clickCount = clickCount;
    }

    public virtual void updateAfterEvent()
    {
    }

    public override Event clone() => new MouseEvent(type, bubbles, cancelable, localX, localY, relatedObject, ctrlKey, altKey,
        shiftKey, buttonDown, delta, commandKey, clickCount);

    public override string toString() =>
        $"[MouseEvent {describe()} localX={number(localX)} localY={number(localY)} relatedObject={relatedObject}" +
        $" ctrlKey={yesNo(ctrlKey)} altKey={yesNo(altKey)} shiftKey={yesNo(shiftKey)} buttonDown={yesNo(buttonDown)}" +
        $" delta={delta.ToString(CultureInfo.InvariantCulture)}]";

    static string number(float value) => value.ToString("G7", CultureInfo.InvariantCulture);
}
