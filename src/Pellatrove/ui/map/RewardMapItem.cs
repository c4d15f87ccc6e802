namespace pellatrove.ui.map;

/// <summary>A thing on the map that a level brings: the names of its pictures before and after.</summary>
public class RewardMapItem(string? newItem, string? oldItem)
{
    public string? newItem = newItem;
    public string? oldItem = oldItem;
}
