using pellatrove.assets;
using pellatrove.windows.appRateDialog;
using quorlin.display;

namespace pollywink.windows;

/// <summary>The hero looks forward to the answer.</summary>
public class PollywinkAppRateDialog : AppRateDialog
{
    public override DisplayObject? getAnimation()
    {
        var hero = AssetManager.common?.createRigwellAnimationClip(PollywinkLevelWinDialog.ANIM_WIN);
        hero?.gotoAndPlay(PollywinkLevelWinDialog.ANIM_WIN);
        return hero;
    }
}
