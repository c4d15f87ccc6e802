using pellatrove.domain;
using pellatrove.social;
using pellatrove.windows.dialogManager.dialogWindowParams;

namespace pollywink.ui.menu;

/// <summary>Lets the player choose whom to invite.</summary>
public class PollywinkInviteButtonMobile : PollywinkInviteButton
{
    public override void updateVisibility() => visible = Repository.getInstance().isMobile && SocialApi.getInstance().network != null;

    public override void triggered()
    {
        var social = SocialApi.getInstance();
        if (social.isAllowedMultiUserRequests()) social.openFriendListDialog(new FriendsListParams { empty = false });
        else social.showInviteBox();
    }
}
