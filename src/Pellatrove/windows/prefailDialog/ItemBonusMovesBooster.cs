using System.Globalization;
using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.quorlin.images;
using quorlin.display;
using quorlin.text;

namespace pellatrove.windows.prefailDialog;

/// <summary>An offer of moves that brings a booster, too.</summary>
public class ItemBonusMovesBooster(bool showVideoAdv = false) : ItemBonusMoves(showVideoAdv)
{
    [Element("ContainerBonusBooster")] protected DisplayObjectContainer _containerBonusBooster;
    [Element("tfBoosterCount")] protected TextField? _tfBoosterCount;

    protected Image? _icon;

    public override string getTemplateName() => "MovesBoosterBuyBlock.json";

    public override void setData()
    {
        base.setData();
        foreach (var reward in _billingItem.rewards)
        {
            if (reward.name == null || !BoosterController.BOOSTERS_FIELD_LIST.Contains(reward.name)) continue;

            updateIcon(reward.name);
            _tfBoosterCount?.text = getBoosterCountText(reward);
        }
    }

    public virtual void updateIcon(string iconName)
    {
        _icon?.removeFromParent(dispose: true);
        _icon = _containerBonusBooster.addIcon(_atlases!.getTexture(_repository.rewardIconHelper.getIcon(iconName) ?? "")!);
    }

    public virtual string getBoosterCountText(Reward reward) => reward.name == Reward.TH_UNLIM_LIFE
        ? TimeUtil.secondToString(reward.count, isShortMinutes: true, isShortHours: true)
        : "x" + reward.count.ToString(CultureInfo.InvariantCulture);
}
