using corvant;
using pellatrove.quorlin.animation;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.fonts;
using quorlin.display;

namespace pellatrove.quorlin.location;

/// <summary>The button of a level on the map's road.</summary>
public class LocationRoadPoint : RigwellAnimationClip
{
    public const string UNLOCKED_ANIMATION = "unlockedAnimation";
    public const string LOCKED = "locked";
    public const uint WHITE = 0xFFFFFF;
    public const uint TEXT_COLOR = 0x9B02A8;
    public const int TEXT_WIDTH = 36;
    public const int TEXT_HEIGHT = 22;

    /// <summary>How the stars are won, beginning with one star, and how they stand there afterwards.</summary>
    public static readonly string[] STARS = ["bronzeStar", "silverStar", "goldStar"];
    public static readonly string[] STARS_END = ["bronzeStarEnd", "silverStarEnd", "goldStarEnd"];

    protected UITextField? txtLevelNumber;

    public LocationRoadPoint() => useHandCursor = true;

    public virtual bool isLocked => getCurrentState() == LOCKED;

    public virtual void setStateLocked() => gotoAndPlay(LOCKED);

    public virtual void setStateUnlockedAnimation() => gotoAndPlay(UNLOCKED_ANIMATION);

    /// <param name="starCount">0 for a level that is open, but not won.</param>
    /// <param name="doAnimate">Shows how the stars are won.</param>
    public virtual void setStateStar(int starCount, bool doAnimate, Action? onComplete = null)
    {
        if (starCount > 0)
        {
            gotoAndPlay((doAnimate ? STARS : STARS_END)[Math.Min(starCount, STARS.Length) - 1], null, onComplete);
            return;
        }
        _armature?.animation.gotoAndStop(UNLOCKED_ANIMATION, 0, normalizedTime: 1);
        onComplete?.Invoke();
    }

    /// <summary>Where the number stands.</summary>
    public virtual Sprite? getTextContainer() => getBoneSlot("text") as Sprite;

    public virtual void setText(string name)
    {
        txtLevelNumber ??= addText(
            getTextContainer(), TEXT_WIDTH, TEXT_HEIGHT, -18, -11, BitmapFontsManager.getInstance()!.locationLevelFont, 36, WHITE);
        txtLevelNumber?.text = name;
    }

    public override void destroy()
    {
        TweenLite.killTweensOf(this);
        base.destroy();
    }

    /// <returns>None when there is no place for it.</returns>
    protected static UITextField? addText(
        Sprite? container, int width, int height, float x, float y, string font, float size, uint color)
    {
        if (container == null) return null;

        var field = new UITextField(width, height, "", font, size, color) { x = x, y = y, touchable = false, autoScale = true };
        container.addChild(field);
        return field;
    }
}
