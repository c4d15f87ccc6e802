/*
 * Turns the steps that a template lists under a movement's name into tweens on a timeline.
 * tweenLayers goes down through the layers, tweenLayer finds the element in _namedObjects, and
 * tweenStep either sets a step's values at once or inserts a tween. The end times travel back up
 * as a maximum, so a caller can tell when the whole movement is over. The elements must have been
 * built before.
 */
using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.misc;
using pellatrove.ui.constructor.data;
using quorlin.display;

namespace pellatrove.ui.constructor;

/// <remarks>This part plays the movements that the template describes.</remarks>
public partial class UIConstructor
{
    /// <summary>Paths of what stays still, with everything in it.</summary>
    protected HashSet<string>? _closedLayers;

    /// <summary>Puts a named movement of all layers into a timeline, which the caller plays.</summary>
    /// <param name="addDelay">Seconds before all of it.</param>
    /// <returns>When its last tween ends.</returns>
    public virtual double tweenLayers(List<TemplateLayer> layers, string animation, TimelineLite timeline, double addDelay = 0)
    {
        // Stays 0 when no tween is inserted, even if addDelay is greater.
        var end = 0.0;
        foreach (var layer in layers)
        {
            if (layer.path != null && _closedLayers?.Contains(layer.path) == true) continue;

            end = Math.Max(end, tweenLayer(layer, animation, timeline, addDelay));
            // Children are visited even if their parent has no path or no such movement.
            end = Math.Max(end, tweenLayers(layer.layers, animation, timeline, addDelay));
        }
        return end;
    }

    /// <inheritdoc cref="tweenLayers"/>
    public virtual double tweenLayer(TemplateLayer layerTemplate, string animation, TimelineLite timeline, double addDelay = 0)
    {
        if (layerTemplate.path == null || layerTemplate.tweenParams?[animation] is not List<object?> steps) return 0;

        // Throws if the layer has steps but no element under its path.
        var target = _namedObjects[layerTemplate.path];
        // Earlier tweens would pull at the same properties. This happens once, before the loop, so
        // that the steps added below don't end each other.
        TweenLite.killTweensOf(target);
        var end = 0.0;
        foreach (var step in steps)
            if (step is ValueMap values) end = Math.Max(end, tweenStep(target, values, timeline, addDelay));
        return end;
    }

    static double tweenStep(DisplayObject target, ValueMap step, TimelineLite timeline, double addDelay)
    {
        var (delay, duration) = (step.number("delay"), step.number("duration"));
        // Such a step takes effect while the timeline is being filled, before it plays, and
        // addDelay doesn't hold it back.
        if (delay == 0 && duration == 0)
        {
            foreach (var (property, value) in valuesOf(step, target)) set(target, property, value);
            return 0;
        }
        var vars = new TweenLiteVars().ease(Linear.easeNone);
        foreach (var (property, value) in valuesOf(step, target)) vars.prop(property, value);
        // With delay 0.2, duration 0.5 and addDelay 1, the tween starts at 1.2 and the method
        // returns 1.7.
        timeline.insert(TweenLite.to(target, duration, vars), (float)(delay + addDelay));
        return delay + addDelay + duration;
    }

    /// <summary>A panel that stretches changes its size in place of its scale.</summary>
    static IEnumerable<(string property, float value)> valuesOf(ValueMap step, DisplayObject target)
    {
        foreach (var property in (string[])["x", "y", "scaleX", "scaleY", "rotation", "alpha"])
        {
            // A property that the step doesn't name keeps the value the element has.
            if (!step.ContainsKey(property)) continue;

            var value = step.number(property);
            yield return (property, target) switch
            {
                ("scaleX", Scale9Image panel) => ("width", (int)value * (int)panel.frameWidth),
                ("scaleY", Scale9Image panel) => ("height", (int)value * (int)panel.frameHeight),
                _ => (property, value),
            };
        }
    }

    static void set(DisplayObject target, string property, float value)
    {
        // Takes the names that valuesOf yields, including width and height, which it gives for a
        // Scale9Image.
        switch (property)
        {
            case "x": target.x = value; break;
            case "y": target.y = value; break;
            case "scaleX": target.scaleX = value; break;
            case "scaleY": target.scaleY = value; break;
            case "width": target.width = value; break;
            case "height": target.height = value; break;
            case "rotation": target.rotation = value; break;
            case "alpha": target.alpha = value; break;
        }
    }
}
