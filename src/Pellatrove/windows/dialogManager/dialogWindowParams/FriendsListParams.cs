using System.Collections.Generic;
using pellatrove.social;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog in which the player chooses friends.</summary>
public class FriendsListParams : DialogWindowParams
{
    public bool empty = true;
    public string? requestId;
    public string? giftId;

    /// <summary>Those who stand first and are chosen already.</summary>
    public List<SocialUser>? select;

    public int locationId;
    public string? @ref;
}
