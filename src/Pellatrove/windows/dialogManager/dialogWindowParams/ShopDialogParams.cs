using pellatrove.domain;
using pellatrove.domain.billingItem;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the shop of coins.</summary>
/// <param name="onClose">Gets what the player has wanted to buy last; none when he only looked.</param>
public record ShopCoinsWindowParams(Action<BillingItem?>? onClose) : DialogWindowParams;

/// <summary>For the dialog that sells lives.</summary>
public record BuyLifesWindowParams(Action? onSuccess) : DialogWindowParams;

/// <summary>For the dialog that presents a new booster.</summary>
public record BoosterUnlockWindowParams(string boosterName, int count) : DialogWindowParams;

/// <summary>For the dialog that sells a booster.</summary>
public record BoosterBuyWindowParams(string boosterName) : DialogWindowParams;

/// <summary>For the dialog that hands over what was bought.</summary>
public record PurchaseSuccessWindowParams(List<Reward> rewards) : DialogWindowParams;

/// <summary>For the first offer, after which another dialog may follow.</summary>
public record NewPayerPromotionWindowParams(
    string openWindowName, DialogWindowParams? windowParams, Action? onCancel, Action? onConfirm)
    : DialogWindowParams;

/// <summary>For an offer that ends soon.</summary>
public record TimeOfferWindowParams(Action? onSuccess, Action? onCancel) : DialogWindowParams;
