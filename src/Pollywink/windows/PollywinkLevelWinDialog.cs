using pellatrove.assets;
using pellatrove.windows;

namespace pollywink.windows;

/// <summary>The hero is happy about the win.</summary>
public class PollywinkLevelWinDialog : LevelWinDialog
{
    public const string ANIM_WIN = "AnimPersonWin";

    public override void initialize()
    {
        base.initialize();
        _armatureObj = AssetManager.common?.createRigwellAnimationClip(ANIM_WIN);
        if (_armatureObj == null) return;

        _armatureObj.gotoAndPlay(ANIM_WIN);
        _containerAnimation.addChild(_armatureObj);
    }

    public override FriendsTopPanel getFriendsTopPanel() => new PollywinkFriendsTopPanel();
}
