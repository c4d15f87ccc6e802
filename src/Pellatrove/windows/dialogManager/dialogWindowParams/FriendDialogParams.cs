using pellatrove.social;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog in which the player chooses friends.</summary>
public record FriendsListParams : DialogWindowParams
{
    public bool empty = true;
    public string? requestId;
    public string? giftId;

    /// <summary>Those who stand first and are chosen already.</summary>
    public List<SocialUser>? select;

    public int locationId;
    public string? @ref;
}

/// <summary>For the dialog that invites friends.</summary>
public record FriendsInviteWindowParams(Action? callback) : DialogWindowParams(callback);

/// <summary>For the dialog that asks which of two accounts the player keeps.</summary>
public record AccountSyncDialogParams : DialogWindowParams
{
    public SocialUser? user;
    public bool isWarning;
    public Action? onOk;
    public Action? onCancel;
}
