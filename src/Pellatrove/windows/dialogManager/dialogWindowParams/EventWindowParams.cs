using System;
using pellatrove.domain;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For a gift of a seasonal event.</summary>
public class EventWindowParams(RewardEvent reward, bool isLast = false, Action? callback = null) : DialogWindowParams(callback)
{
    public RewardEvent reward = reward;
    public bool isLast = isLast;
}
