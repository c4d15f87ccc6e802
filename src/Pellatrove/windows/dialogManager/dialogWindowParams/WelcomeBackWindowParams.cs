using System;
using pellatrove.domain;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the gift after a long absence.</summary>
public class WelcomeBackWindowParams(BillingAction action, bool isLast = false, Action? callback = null)
    : DialogWindowParams(callback)
{
    public BillingAction action = action;
    public bool isLast = isLast;
}
