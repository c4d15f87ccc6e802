using corvant;
using corvant.data;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.ui.map;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using Quad = corvant.easing.Quad;

namespace pellatrove.quorlin.location;

/// <remarks>This part shows what the player wins: chests with presents, and things that a level brings.</remarks>
public partial class Location
{
    public const string BONUS_CHEST = "bonusChest";
    public const string CHEST_CONTAINER = "chestConteiner";

    /// <summary>Seconds.</summary>
    public const float ANIMATION_DURATION = 1.5f;

    /// <summary>So begin the names of what stands on the map when a level has brought it.</summary>
    public const string REWARD = "reward_";

    const float HIDING = 0.8f;
    const string OLD = "_old";

    /// <summary>The level whose chest is opened once in a player's life.</summary>
    const int LEVEL_OF_CHEST = 1000;

    protected LocationBonusWrapper? _bonusWrapper, _chestWrapper;
    protected BillingAction? _action;
    protected bool _isLast;
    protected Action<BillingAction?, bool>? _endingPlayChestOpenAnimation;

    // Chests

    public virtual void createChest()
    {
        _chestWrapper = addChest(CHEST_CONTAINER);
        if (_chestWrapper == null) return;

        var ended = _repository.levelResult.lastEndedLevel;
        if (!_repository.user.isCompleteConcreteLevel(LEVEL_OF_CHEST) || ended is { level: LEVEL_OF_CHEST, completedFirstTime: true })
        {
            _chestWrapper.setStateBonusChestIdle();
            return;
        }
        disableChestClick();
        _chestWrapper.setStateBonusChestEmpty();
    }

    public virtual void createBonusChest()
    {
        _bonusWrapper = addChest(BONUS_CHEST);
        if (_bonusWrapper == null) return;

        if (_repository.levelResult.lastEndedLevel?.completedFirstTime == true
            || !_repository.user.isCompleteEndLevelOnLocation(location.location))
        {
            _bonusWrapper.setStateBonusChestIdle();
            return;
        }
        disableBonusChestClick();
        _bonusWrapper.setStateBonusChestEmpty();
    }

    public virtual void disableBonusChestClick()
    {
        _bonusWrapper?.setClickable(false);
        _locationMc.childSprite(BONUS_CHEST)?.touchable = false;
    }

    public virtual void disableChestClick()
    {
        _chestWrapper?.setClickable(false);
        _chestWrapper?.useHandCursor = false;
        _locationMc.childSprite(CHEST_CONTAINER)?.touchable = false;
    }

    public virtual void playBonusChestIdleAnimation() => _bonusWrapper?.setStateBonusChestIdle();

    public virtual void playBonusChestOpenAnimation()
    {
        disableBonusChestClick();
        if (_bonusWrapper == null) playBonusChestEmptyAnimation();
        else _bonusWrapper.setStateBonusChestOpen(playBonusChestEmptyAnimation);
    }

    public virtual void playBonusChestEmptyAnimation()
    {
        _bonusWrapper?.setStateBonusChestEmpty();
        _repository.dialogManager.createWindow(
            DialogList.BONUS_LOC_COMPLETE_DIALOG, new BonusLocationCompleteParams(location.location, playFireworks));
    }

    public virtual void playChestOpenAnimation(
        BillingAction? billingAction, bool isLast, Action<BillingAction?, bool>? endingCallBack)
    {
        (_action, _isLast, _endingPlayChestOpenAnimation) = (billingAction, isLast, endingCallBack);
        if (_chestWrapper == null)
        {
            openDialogRewards();
            return;
        }
        disableChestClick();
        _chestWrapper.setStateBonusChestOpen(playChestEmptyAnimation);
    }

    public virtual void playChestEmptyAnimation()
    {
        _chestWrapper?.setStateBonusChestEmpty();
        openDialogRewards();
    }

    public virtual void openDialogRewards() => _endingPlayChestOpenAnimation?.Invoke(_action, _isLast);

    // Things that a level brings

    public virtual Dictionary<string, RewardMapItem> getRewards()
    {
        var rewards = new Dictionary<string, RewardMapItem>();
        foreach (var part in _locations)
        {
            for (var level = part.levelBegin; level <= part.levelEnd; level++)
            {
                var id = TextForm.of(level);
                var (newItem, oldItem) = (nameOf(id), nameOf(id + OLD));
                if (newItem != null || oldItem != null) rewards[id] = new RewardMapItem(newItem, oldItem);
            }
        }
        return rewards;
    }

    public virtual void showReward(string? id, bool visible, bool animate) => _locationMc.child(REWARD + id)?.visible = visible;

    public virtual DisplayObject? getRewardClip(string id) => _locationMc.child(id);

    public virtual void showRewardClip(DisplayObject element, bool animated)
    {
        TweenLite.killTweensOf(element);
        (element.alpha, element.visible) = (animated ? 0 : 1, true);
        if (animated) TweenLite.to(element, ANIMATION_DURATION, new TweenLiteVars().prop("alpha", 1).ease(Quad.easeOut));
    }

    public virtual void hideRewardClip(DisplayObject element, bool animated)
    {
        TweenLite.killTweensOf(element);
        element.alpha = 1;
        if (animated)
            TweenLite.to(element, HIDING, new TweenLiteVars().prop("alpha", 0).ease(Quad.easeOut).onComplete(() => completeScale(element)));
        else element.visible = false;
    }

    public virtual void completeScale(DisplayObject element) => (element.alpha, element.visible) = (1, false);

    string? nameOf(string id) => _locationMc.child(REWARD + id) == null ? null : id;

    /// <returns>None when the picture has no place for it.</returns>
    LocationBonusWrapper? addChest(string name)
    {
        if (_locationMc.childSprite(name) is not { } place || AssetManager.common?.createRigwellAnimationClip(
            "BonusChest", typeof(LocationBonusWrapper), isMesh: true) is not LocationBonusWrapper chest) return null;

        chest.name = name;
        chest.setClickable(true);
        chest.useHandCursor = true;
        place.addChild(chest);
        place.touchable = true;
        return chest;
    }
}
