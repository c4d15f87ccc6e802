using pellatrove.ui.components.scroll;

namespace pellatrove.windows.dialogItems;

/// <summary>A tile in the shop of coins.</summary>
public interface IShopItem : IScrollableItem
{
    /// <param name="callback">Gets what the tile stands for.</param>
    void setCallback(Action<string> callback);
}
