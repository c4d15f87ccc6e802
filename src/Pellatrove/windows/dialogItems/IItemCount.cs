namespace pellatrove.windows.dialogItems;

/// <summary>Tells what an item shows, so that it can fly to the player.</summary>
public interface IItemCount
{
    string? iconName { get; }
    int count { get; }
}
