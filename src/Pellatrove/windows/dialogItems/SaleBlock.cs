using injection;
using pellatrove.domain;
using pellatrove.ui;
using pellatrove.ui.constructor;

namespace pellatrove.windows.dialogItems;

/// <summary>Up to six rewards, with a layout for each number of them.</summary>
public class SaleBlock : UIConstructor
{
    public const string TEMPLATE_NAME_PREFIX = "SaleBlock_";
    public const int TEMPLATE_MAX_ITEMS = 6;

    [Element("SaleItemBack_1")] protected SaleBlockItem? _saleItem1;
    [Element("SaleItemBack_2")] protected SaleBlockItem? _saleItem2;
    [Element("SaleItemBack_3")] protected SaleBlockItem? _saleItem3;
    [Element("SaleItemBack_4")] protected SaleBlockItem? _saleItem4;
    [Element("SaleItemBack_5")] protected SaleBlockItem? _saleItem5;
    [Element("SaleItemBack_6")] protected SaleBlockItem? _saleItem6;

    public SaleBlock() => setAtlases(AtlasManager.dialogAtlases);

    /// <returns>The items that show the rewards. Those for which there is no room aren't shown.</returns>
    public virtual List<SaleBlockItem> setContent(List<Reward>? rewards)
    {
        if (rewards is not { Count: > 0 })
        {
            clean();
            return [];
        }
        var count = Math.Min(rewards.Count, TEMPLATE_MAX_ITEMS);
        buildOrUpdateUI(UITemplateManager.dialogTemplate($"{TEMPLATE_NAME_PREFIX}{count}.json"));
        List<SaleBlockItem> items = [];
        foreach (var reward in rewards.GetRange(0, count))
        {
            var item = getItemByNum(items.Count)!;
            item.setContent(reward.count, reward.name!);
            items.Add(item);
        }
        return items;
    }

    /// <param name="num">From 0 on.</param>
    public virtual SaleBlockItem? getItemByNum(int num) => num switch
    {
        0 => _saleItem1,
        1 => _saleItem2,
        2 => _saleItem3,
        3 => _saleItem4,
        4 => _saleItem5,
        5 => _saleItem6,
        _ => null,
    };
}
