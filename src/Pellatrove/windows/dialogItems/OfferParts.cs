using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.misc;
using quorlin.display;

namespace pellatrove.windows.dialogItems;

/// <summary>What dialogs say about an offer.</summary>
static class OfferParts
{
    /// <summary>The picture's feet are where its place is.</summary>
    public static void stand(DisplayObject picture) => (picture.x, picture.y) = (-picture.width / 2, -picture.height);

    /// <param name="time">In milliseconds of the server's time.</param>
    /// <returns>None when it is over.</returns>
    public static string? timeUntil(double time)
    {
        var seconds = (int)((time - Repository.getInstance().timeUtil.serverTimeMs) / 1000);
        return seconds < 1 ? null : TimeUtil.formatDynamicDate(seconds, ApplicationConfig.getInstance().serverLang);
    }

    /// <param name="item">Has been dearer.</param>
    public static string discountOf(BillingItem item) => $"-{TextForm.of((int)MathF.Round((1 - item.price / item.oldPrice) * 100))}%";
}
