using System;
using System.Collections.Generic;
using pellatrove.domain;
using pellatrove.domain.billingItem;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the shop of coins.</summary>
/// <param name="onClose">Gets what the player has wanted to buy last; none when he only looked.</param>
public class ShopCoinsWindowParams(Action<BillingItem?>? onClose) : DialogWindowParams
{
    public Action<BillingItem?>? onClose = onClose;
}

/// <summary>For the dialog that sells lives.</summary>
public class BuyLifesWindowParams(Action? onSuccess) : DialogWindowParams
{
    public Action? onSuccess = onSuccess;
}

/// <summary>For the dialog that presents a new booster.</summary>
public class BoosterUnlockWindowParams(string boosterName, int count) : DialogWindowParams
{
    public string boosterName = boosterName;
    public int count = count;
}

/// <summary>For the dialog that sells a booster.</summary>
public class BoosterBuyWindowParams(string boosterName) : DialogWindowParams
{
    public string boosterName = boosterName;
}

/// <summary>For the dialog that hands over what was bought.</summary>
public class PurchaseSuccessWindowParams(List<Reward> rewards) : DialogWindowParams
{
    public List<Reward> rewards = rewards;
}

/// <summary>For the first offer, after which another dialog may follow.</summary>
public class NewPayerPromotionWindowParams(
    string openWindowName, DialogWindowParams? windowParams, Action? onCancel, Action? onConfirm)
    : DialogWindowParams
{
    public string openWindowName = openWindowName;
    public DialogWindowParams? windowParams = windowParams;
    public Action? onCancel = onCancel;
    public Action? onConfirm = onConfirm;
}

/// <summary>For an offer that ends soon.</summary>
public class TimeOfferWindowParams(Action? onSuccess, Action? onCancel) : DialogWindowParams
{
    public Action? onSuccess = onSuccess;
    public Action? onCancel = onCancel;
}
