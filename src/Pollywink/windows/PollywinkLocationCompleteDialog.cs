using pellatrove.assets;
using pellatrove.sound;
using pellatrove.windows;

namespace pollywink.windows;

/// <summary>Celebrates a place that is won.</summary>
public class PollywinkLocationCompleteDialog : LocationCompleteDialog
{
    const string BURST = "WinBurst";

    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        _repository.soundManager.playJingle(Sounds.WIN_JINGLE);
        if (AssetManager.common?.createRigwellAnimationClip(BURST) is not { } burst) return;

        burst.touchable = false;
        _tfLocationName.parent!.addChild(burst);
        burst.gotoAndPlay(BURST, 1, () => burst.removeFromParent(true));
    }
}
