namespace pellatrove.windows.dialogItems;

/// <summary>A reward or a price on a plate of its own.</summary>
public class ItemCountWithBack : ItemCount
{
    public override string getTemplateName() => "SaleItemBack.json";
}
