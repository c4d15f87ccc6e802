using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.game;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using vantex.events;

namespace pellatrove.ui.field.quorlinImp;

/// <summary>Slides the panels of a level in from the sides of the window, and out again.</summary>
public class GameFieldUIAnimator(GameFieldUI ui) : EventDispatcher
{
    /// <summary>Seconds.</summary>
    public const double ANIMATION_LENGTH = 0.8;

    public const int SHOWED = 1, HIDED = -1;

    const float DISTANCE = 300;

    public bool inited;

    protected readonly GameFieldUI _ui = ui;
    protected List<DisplayObject> _animate = [];
    protected int _current;

    public virtual void initialise()
    {
        _animate = getObjectsToAnimate();
        inited = true;
    }

    /// <summary>Each game lists its own.</summary>
    public virtual List<DisplayObject> getObjectsToAnimate() => [];

    public virtual void killAnimations() => _animate.ForEach(Delayed.killTweensOf);

    public virtual void playShowAnimation() => play(SHOWED, -DISTANCE, 0);

    public virtual void playHideAnimation() => play(HIDED, 0, DISTANCE);

    public virtual void dispatchCompleteEvent() => dispatchEvent(new Event(Event.COMPLETE));

    /// <param name="obj">Moves towards the side of the window to which its layout fixes it, or from there.</param>
    public virtual void animate(DisplayObject? obj, float from, float to)
    {
        if ((obj as UIElement)?.templateLayer is not { } layer) return;

        _ui.updateLayerPositions(obj, layer);
        var isVertical = layer.hAlign == "center";
        var sign = isVertical ? layer.vAlign == "bottom" ? -1 : 1 : layer.hAlign == "left" ? 1 : -1;
        var place = isVertical ? obj.y : obj.x;
        if (isVertical) obj.y += sign * from;
        else obj.x += sign * from;
        TweenLite.to(obj, (float)ANIMATION_LENGTH,
            new TweenLiteVars().prop(isVertical ? "y" : "x", place - sign * to).ease(Power1.easeOut));
    }

    void play(int state, float from, float to)
    {
        if (_current == state) return;

        foreach (var part in _animate) animate(part, from, to);
        _current = state;
        Delayed.call0((float)ANIMATION_LENGTH, dispatchCompleteEvent);
    }
}
