using pellatrove.assets;
using pellatrove.windows.appRateDialog;
using quorlin.display;

namespace pollywink.windows;

/// <summary>The hero looks forward to the answer.</summary>
public class PollywinkAppRateDialog : AppRateDialog
{
    public const string ANIMATION_NAME = "AnimPersonWin";

    public override DisplayObject? getAnimation()
    {
        var hero = AssetManager.common?.createRigwellAnimationClip(ANIMATION_NAME);
        hero?.gotoAndPlay(ANIMATION_NAME, 0);
        return hero;
    }
}
