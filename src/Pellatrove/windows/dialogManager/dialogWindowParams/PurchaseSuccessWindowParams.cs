using System.Collections.Generic;
using pellatrove.domain;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that hands over what was bought.</summary>
public class PurchaseSuccessWindowParams(List<Reward> rewards) : DialogWindowParams
{
    public List<Reward> rewards = rewards;
}
