/*
 * Smooths the length of a frame and writes its inverse to a label, which is made once there is a
 * global stage and is removed and disposed when the script is dropped.
 */
using System.Globalization;
using Platform;
using quorlin.display;
using quorlin.text;
using quorlin.utils;

namespace quorlin.diagnostics;

/// <summary>Shows frames per second, smoothed, in the stage's lower left corner while it is on a node.</summary>
public class FPSDisplay : Script
{
    const int HEIGHT = 55;

    float deltaTime;
    TextField? _label;

    public override void EachFrame()
    {
        // Closes a tenth of the gap: from 0.020, a step of 0.030 leads to 0.021, shown as 48.
        deltaTime += (Clock.Step - deltaTime) * 0.1f;
        if (Stage.globalStage is not { } stage)
            return;
        if (_label == null)
        {
            _label = new TextField(Surface.Width, HEIGHT, "", "FallbackFont", 50, Color.LIME) { hAlign = HAlign.LEFT, vAlign = VAlign.TOP };
            _label.touchable = false;
            stage.addChild(_label);
        }
        _label.y = Surface.Height - HEIGHT;
        _label.text = (1 / deltaTime).ToString("F0", CultureInfo.InvariantCulture);
    }

    public override void Dropped() => _label?.removeFromParent(dispose: true);
}
