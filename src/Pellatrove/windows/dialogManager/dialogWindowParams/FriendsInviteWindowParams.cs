using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that invites friends.</summary>
public class FriendsInviteWindowParams(Action? callback) : DialogWindowParams(callback);
