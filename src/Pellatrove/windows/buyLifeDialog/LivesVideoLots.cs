using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.windows.buyLifeDialog;

/// <summary>The films that bring lives. They take turns: each is offered as often as the settings say.</summary>
static class LivesVideoLots
{
    public static BillingItem? current(bool ascending)
    {
        var repository = Repository.getInstance();
        var lots = repository.billingItemManager.getLivesVideoInfo();
        ArrayUtils.sortArray(lots, new BillingItemIdSorter(ascending));
        var index = repository.buyLivesOpeningCount / Math.Max(repository.gameConfig.prefailLotShowLimit, 1);
        if (index >= lots.Count) index = repository.buyLivesOpeningCount = 0;
        return lots.ElementAtOrDefault(index);
    }
}
