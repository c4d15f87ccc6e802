namespace pellatrove.windows.dialogItems;

/// <summary>A reward or a price on a round plate.</summary>
public class ItemCountWithCircle : ItemCount
{
    public override string getTemplateName() => "SaleBlockCoins.json";
}
