using pellatrove.domain;
using pellatrove.graphics.layers;
using quorlin.display;
using quorlin.textures;

namespace pellatrove.graphics.gfx;

/// <summary>A ball of milk, through which a friend may look.</summary>
public class MilkGfx() : BlockerGfx("milk", GRAPHICS_NAME_PREFIX, ANIMATION_NAME_PREFIX)
{
    public const string GRAPHICS_NAME_PREFIX = "MagicBallIdleLvl";
    public const string ANIMATION_NAME_PREFIX = "MagicBallDestroyLvl";

    const int PHOTO_SIZE = 38;

    protected QuorlinTexture? _friendTexture;
    protected Image? _friend;

    public override string defaultLayer => LayersSortOrder.LAYER_FIELD_STONE_MIDDLE;

    public override void beginCreate()
    {
        base.beginCreate();
        showFriend();
    }

    public override void setFriend(QuorlinTexture? friendTexture) => _friendTexture = friendTexture;

    public override void setLevel(int level)
    {
        base.setLevel(level);
        if (level == 0)
            hideFriend();
    }

    public override void updateCurrentFrame() => gotoAndPlay(graphicsName!);

    public virtual void showFriend()
    {
        if (_friendTexture == null || _friend != null || _level == 0)
            return;
        _friend = new Image(_friendTexture);
        adjustFriendSize();
        addChildAt(_friend, 0);
    }

    /// <summary>Our own pictures fit as they are; photos come in any size.</summary>
    public virtual void adjustFriendSize()
    {
        if (_friend == null)
            return;
        if (Repository.getInstance().stoneFriendManager.isDefault(_friendTexture!))
        {
            _friend.x = -_friend.width / 2;
            _friend.y = -_friend.height / 2;
            return;
        }
        _friend.width = _friend.height = PHOTO_SIZE;
        _friend.x = -18;
        _friend.y = -22;
    }

    public virtual void hideFriend()
    {
        removeChild(_friend, dispose: true);
        _friend = null;
    }

    public override IStoneGfx? clone()
    {
        var copy = new MilkGfx();
        copy.setFriend(_friendTexture);
        return cloneInto(copy);
    }
}
