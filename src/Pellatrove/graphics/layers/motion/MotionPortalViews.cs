/*
 * Shows portal entrances, portal exits and finishes through createView of the base class, which
 * swaps the current animation and, after one that plays once, has updateView bring back the
 * looping one. Setters of the base class only store level, pivot and postfix, so a change is seen
 * when the next animation is made. The entrance adds a number and a delayed explosion that plans
 * its own return to rest.
 */
using System.Globalization;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.sound;
using pellatrove.ui.constructor.fonts;
using quorlin.text;

namespace pellatrove.graphics.layers.motion;

/// <summary>The entrance of a portal, which may want keys first and shows how many.</summary>
public class MotionPortalInView : MotionView
{
    public const string GRAPHICS_NAME_PREFIX = "motion_portal_in_lvl_";
    public const string ANIMATION_NAME_PREFIX = "motion_portal_in_destroy_lvl_";
    public const string MOTION_PORTAL_IN_EFFECT = "motion_portal_in_effect";

    /// <summary>Seconds after a key has arrived, and before the portal rests again.</summary>
    const float EXPLODE_DELAY = 0.1f, REST = 0.2f;

    protected TextField? _textFied;

    /// <summary>Whether it is closed.</summary>
    string state => _level < 1 ? "0" : "1";

    /// <summary>
    /// Pivot and position must be set before, and it may run only once: moveToSide adds to x and y,
    /// so a second call would shift the view again.
    /// </summary>
    public override void initialise()
    {
        moveToSide();
        createTextFied();
        updateView();
    }

    protected virtual void createTextFied() => addNumber(24, 0x591B0B, 0, 0);

    protected void addNumber(float size, uint color, float x, float y)
    {
        _textFied = create(size, color);
        (_textFied.x, _textFied.y) = (x, y);
        addChild(_textFied);
    }

    /// <summary>A number that is held by its middle.</summary>
    public static TextField create(float size, uint color)
    {
        var field = new TextField(80, 40, "", BitmapFontsManager.getInstance()!.defaultFont, size, color);
        field.alignPivot("center", "center");
        return field;
    }

    /// <summary>
    /// Level 3 gives "3" over motion_portal_in_lvl_1, level 0 no number over
    /// motion_portal_in_lvl_0.
    /// </summary>
    public override void updateView()
    {
        _textFied?.text = _level < 1 ? "" : _level.ToString(CultureInfo.InvariantCulture);
        createView(GRAPHICS_NAME_PREFIX + state, loop: true);
    }

    public override float portalEffect() => createView(MOTION_PORTAL_IN_EFFECT + _typePostfix, loop: false);

    public override void explode()
    {
        // Another hit during the wait starts it anew, so quick hits end in one animation and one
        // sound.
        Delayed.killCallsTo(pauseExplode);
        Delayed.call0(EXPLODE_DELAY, pauseExplode);
    }

    protected virtual void pauseExplode()
    {
        // The state is read after the wait, so a level set meanwhile counts. With loop: true
        // createView plans no return to rest; the call below does, after 0.8 seconds for an
        // animation of 1 second.
        var seconds = createView(ANIMATION_NAME_PREFIX + state, loop: true);
        Repository.getInstance().soundManager.playSound(Sounds.STONE_MASK_UNLOCK);
        Delayed.call0(Math.Max(seconds - REST, 0), updateView);
    }

    public override void dispose()
    {
        // The base class cancels only updateView; a waiting pauseExplode would still add an
        // animation after disposal.
        Delayed.killCallsTo(pauseExplode);
        base.dispose();
    }
}

/// <summary>The exit of a portal.</summary>
public class MotionPortalOutView : MotionView
{
    public const string MOTION_PORTAL_OUT_EFFECT = "motion_portal_out_effect";
    public const string MOTION_PORTAL_OUT_GFX = "motion_portal_out";

    public override void initialise()
    {
        moveToSide();
        updateView();
    }

    public override void updateView() => createView(MOTION_PORTAL_OUT_GFX, loop: true);

    public override float portalEffect() => createView(MOTION_PORTAL_OUT_EFFECT + _typePostfix, loop: false);
}

/// <summary>Where travelling stones want to go.</summary>
public class MotionFinishView : MotionView
{
    public const string MOTION_FINISH_EFFECT = "motion_finish_effect";
    public const string MOTION_FINISH_GFX = "motion_finish";

    public override void updateView() => createView(MOTION_FINISH_GFX, loop: true);

    public override float finishEffect(Direction direction)
    {
        Repository.getInstance().soundManager.playSound(Sounds.MUSE_MOVE);
        return createView(MOTION_FINISH_EFFECT + _typePostfix, loop: false);
    }
}
