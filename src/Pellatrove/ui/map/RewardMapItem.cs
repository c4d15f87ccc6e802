namespace pellatrove.ui.map;

/// <summary>A thing on the map that a level brings: the names of its pictures before and after.</summary>
public record RewardMapItem(string? newItem, string? oldItem);
