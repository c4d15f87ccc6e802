using injection;
using pellatrove.domain;
using pellatrove.quorlin.images;
using pellatrove.ui;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;

namespace pellatrove.windows.dialogItems;

/// <summary>An <see cref="ItemCount"/> that is drawn by the layout of its <see cref="SaleBlock"/>.</summary>
public class SaleBlockItem : UIElement, IItemCount
{
    [Element("tfCount")] protected TextField _tfCount;
    [Element("ContainerImage")] protected DisplayObjectContainer _iconContainer;

    protected readonly AtlasArray _atlases = AtlasManager.dialogAtlases;
    protected Image? _icon;
    protected int _count;
    protected string? _iconName;

    public virtual string? iconName => _iconName;
    public virtual int count => _count;

    /// <inheritdoc cref="ItemCount.setContent"/>
    public virtual void setContent(int count, string iconName, string? type = null)
    {
        (_count, _iconName) = (count, iconName);
        updateText(ItemCount.amountText(count, iconName, type));
        updateIcon(iconName);
    }

    public virtual void updateText(string countText) => _tfCount.text = countText;

    public virtual void updateIcon(string iconName)
    {
        _icon?.removeFromParent(dispose: true);
        _icon = _iconContainer.addIcon(_atlases.getTexture(Repository.getInstance().rewardIconHelper.getIcon(iconName) ?? "")!);
    }
}
