/*
 * An animation clip that finds its photo, text and backgrounds by the names of its bones. The
 * owner switches the parts on and off and hands in the photo and the text. The text field is made
 * only when the first text is set. Where the armature, a bone or a slot is missing, the step is
 * passed over without an error.
 */
using pellatrove.misc;
using pellatrove.quorlin.animation;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.fonts;
using pellatrove.ui.hint;
using quorlin.text;

namespace pellatrove.ui.tree;

/// <summary>The framed photo of a friend on the tree, which may stand for several.</summary>
public class TreeFriendItem : RigwellAnimationClip
{
    public const string STATE_IDLE = "portrait";
    public const string BONE_LIFE = "life";
    public const string BONE_TEXT_CONAINER = "text";
    public const string BONE_IMAGE_CONTAINER = "container";
    public const string BONE_BCG_SINGLE = "singleFriend";
    public const string BONE_BCG_MULTI = "multiFriends";

    const int FONT_SIZE = 14;
    const float TEXT_PART = 1.6f;
    const uint WHITE = 0xFFFFFF, EDGE = 0x724225;

    /// <summary>
    /// Nothing in this class reads these two. They are kept here for the code that handles the
    /// item.
    /// </summary>
    public HintEX? hint;
    public SocialUser? user;

    protected bool _isBtnLifeVisible;
    protected TextField? txtFriend;
    protected AvatarLoader? _avatarLoader;

    public TreeFriendItem() => useHandCursor = true;

    public virtual void setStateIdle() => gotoAndPlay(STATE_IDLE);

    /// <summary>Whether a touch offers to send a life.</summary>
    public virtual void toggleButtonLifeVisible(bool b) => _isBtnLifeVisible = b;

    public virtual bool getBtnLifeVisible() => _isBtnLifeVisible;

    public virtual void toggleMultiFriendsVisible(bool b) => _armature?.getBone(BONE_BCG_MULTI)?.visible = b;

    /// <summary>
    /// Switches the bone and the field. A field that does not exist yet is passed over, so
    /// setTextFieldValue should come first.
    /// </summary>
    public virtual void toggleTextFieldVisible(bool b)
    {
        _armature?.getBone(BONE_TEXT_CONAINER)?.visible = b;
        txtFriend?.visible = b;
    }

    public virtual void setTextFieldValue(string text)
    {
        // If no field can be made yet, this text is dropped, and the next call tries again.
        txtFriend ??= makeText();
        txtFriend?.text = text;
    }

    public virtual void setUserAvatarView(AvatarLoader view)
    {
        // Kept even when the bone has no slot to show it, so that dispose can still reach it.
        _avatarLoader = view;
        _armature?.getBone(BONE_IMAGE_CONTAINER)?.getSlots().FirstOrDefault()?.display = view;
    }

    public override void dispose()
    {
        _avatarLoader?.removeFromParent(true);
        base.dispose();
    }

    TextField? makeText()
    {
        // The size comes from the slot's parent, so the slot must already hang in one.
        if (getBoneSlot(BONE_TEXT_CONAINER) is not { parent: { } frame } slot) return null;

        // The text is narrower than its frame: a width of 80 gives 80 / 1.6 = 50, and the cast
        // drops any fraction.
        var field = new UITextField(
            (int)(frame.width / TEXT_PART), (int)frame.height, "", BitmapFontsManager.getInstance()!.defaultFont, FONT_SIZE, WHITE)
        {
            style = TextStyleHelper.createGlow(4, 2000, EDGE),
            vAlign = VAlign.TOP,
            hAlign = HAlign.CENTER,
        };
        slot.addChild(field);
        return field;
    }
}
