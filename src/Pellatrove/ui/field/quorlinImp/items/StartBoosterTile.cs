using System.Globalization;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game.quests;
using pellatrove.game.stonesComponents;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using quorlin.textures;

namespace pellatrove.ui.field.quorlinImp.items;

/// <summary>A booster that can be chosen before a level, or a reward of a quest.</summary>
public class StartBoosterTile : UIButton
{
    [Element("ContainerImage")] protected DisplayObjectContainer _containerImage;
    [Element("LevelBoosterSelectedBg")] protected DisplayObject? _boosterSelectedBg;
    [Element("LevelBoosterCountBg")] protected DisplayObject _boosterCountBg;
    [Element("LevelBoosterAddBg")] protected DisplayObject? _boosterAddBg;
    [Element("tfCount")] protected TextField _tfCount;

    protected Image? _icon;
    protected string? _booster;
    protected bool _enabled, _selected;

    /// <summary>None for a booster.</summary>
    protected RewardDO? _reward;

    public virtual string? booster() => _booster;
    public virtual bool isEnabled() => _enabled;
    public virtual bool selected() => _selected;
    public virtual Image? icon() => _icon;

    /// <param name="data">What the level says about it; none if it has no use there.</param>
    public virtual void updateData(string booster, bool selected, StartBoosterData? data, AtlasArray atlas)
    {
        _booster = booster;
        _enabled = data is { available: true } && Repository.getInstance().availableBooster(booster);
        _selected = selected && _enabled && getCount() > 0;
        showIcon(atlas.getTexture(_enabled ? booster : booster + "_disabled")!);
        state = _enabled ? TouchState.UP : TouchState.DISABLED;
        updateView();
    }

    public virtual void updateAsInviteReward(RewardDO reward, AtlasArray atlas)
    {
        (_reward, _enabled, _selected) = (reward, true, false);
        var name = UserInviteInstallQuest.getIconTextureNameByReward(reward);
        if (atlas.getTexture(name ?? "", true) is { } texture) showIcon(texture);
        else Cc.error($"Cant find texture for reward `{reward.name}`. Texture `{name}` does not exist!");
        updateView();
    }

    public virtual void selectedChange()
    {
        _selected = !_selected;
        updateView();
    }

    public virtual void updateView()
    {
        var count = getCount();
        _tfCount.text = getCountString();
        _tfCount.visible = _boosterCountBg.visible = !_selected && count > 0 && _enabled;
        _boosterSelectedBg?.visible = _selected && _enabled;
        _boosterAddBg?.visible = !_selected && count == 0 && _enabled;
    }

    public override void refreshState()
    {
        base.refreshState();
        useHandCursor = touchable = mState != TouchState.DISABLED;
    }

    public virtual int getCount() => _reward?.count ?? Repository.getInstance().user.boosters.getCount(_booster!);

    public virtual string getCountString() => _reward?.name is Reward.TH_UNLIM_LIFE or Reward.TH_LIFE
        ? TimeUtil.secondToStringShort(getCount())
        : getCount().ToString(CultureInfo.InvariantCulture);

    void showIcon(QuorlinTexture texture)
    {
        _icon?.removeFromParent(dispose: true);
        _icon = _containerImage.addIcon(texture);
    }
}
