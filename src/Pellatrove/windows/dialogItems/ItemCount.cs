using System.Globalization;
using injection;
using pellatrove.domain;
using pellatrove.quorlin.images;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using quorlin.display;
using quorlin.text;
using quorlin.textures;

namespace pellatrove.windows.dialogItems;

/// <summary>A reward or a price: its picture, and how much of it.</summary>
public class ItemCount : UIConstructor, IItemCount
{
    // How the amount is written.
    public const string AUTO = "AUTO", DEFAULT = "DEFAULT", BOOSTER = "BOOSTER", LIFE = "LIFE";

    [Element("tfCount")] protected TextField _tfCount;
    [Element("ContainerImage")] protected DisplayObjectContainer _iconContainer;

    protected readonly TemplateData _template;
    protected Image? _icon;
    protected int _count;
    protected string? _iconName;

    public ItemCount()
    {
        setAtlases(AtlasManager.dialogAtlases);
        _template = UITemplateManager.dialogTemplate(getTemplateName());
        buildOrUpdateUI(_template);
    }

    public virtual string? iconName => _iconName;
    public virtual int count => _count;
    public virtual Image? icon => _icon;

    public virtual string getTemplateName() => "SaleItem.json";

    /// <param name="type">One of the constants; none to go by the name.</param>
    public virtual void setContent(int count, string iconName, string? type = null)
    {
        (_count, _iconName) = (count, iconName);
        updateText(amountText(count, iconName, type));
        updateIcon(iconName);
    }

    public virtual void updateText(string countText) => _tfCount.text = countText;

    public virtual void updateIcon(string iconName) =>
        showIcon(_atlases!.getTexture(Repository.getInstance().rewardIconHelper.getIcon(iconName) ?? ""));

    protected void showIcon(QuorlinTexture? texture)
    {
        _icon?.removeFromParent(dispose: true);
        _icon = _iconContainer.addIcon(texture!);
    }

    /// <inheritdoc cref="setContent"/>
    internal static string amountText(int count, string iconName, string? type) => (type is null or AUTO ? typeOf(iconName) : type) switch
    {
        BOOSTER => "x" + count.ToString(CultureInfo.InvariantCulture),
        LIFE => TimeUtil.secondToString(count, isShortMinutes: true, isShortHours: true),
        _ => count.ToString(CultureInfo.InvariantCulture),
    };

    static string typeOf(string item) => item switch
    {
        Reward.TH_UNLIM_LIFE => LIFE,
        Reward.TH_COINS => DEFAULT,
        _ => BOOSTER,
    };
}
