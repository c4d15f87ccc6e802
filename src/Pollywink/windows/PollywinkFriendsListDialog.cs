using pellatrove.windows.friendsListDialog;

namespace pollywink.windows;

/// <inheritdoc/>
public class PollywinkFriendsListDialog : FriendsListDialog
{
    const int GAP_X = 12, GAP_Y = 16;

    public override void setTemplateParams()
    {
        (_currentWidthOffset, _currentHeightOffset) = (GAP_X, GAP_Y);
        base.setTemplateParams();
    }
}
