using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.misc;
using pellatrove.sound;
using quorlin.display;
using quorlin.events;
using vantex.geom;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows.prefailDialog;

/// <remarks>This part sells an offer and takes the moves to the level, which goes on.</remarks>
public partial class LevelPrefailDialog
{
    const string CHANNEL = "LevelPrefailDialog";
    const double STAR_SPEED = 1.5;

    protected ItemBonusMoves? _currentClickedBonus;

    /// <summary>Is paid, but the level hasn't got its moves: the next press tries again.</summary>
    protected ItemBonusMoves? _paidBonus;

    BillingItem lot => _currentClickedBonus!.billingItem;

    /// <summary>The booster that brings the moves of the chosen offer.</summary>
    string movesBooster => lot.nameItem == ASK_LOT ? Reward.TH_BONUS_ASKED_MOVES : Reward.TH_BONUS_MOVES;

    public virtual void onClickBuy(ItemBonusMoves clickedItem)
    {
        Analytics.trackDesign(CategoryLevels.CONTINUE, 1, _area);
        _currentClickedBonus = _paidBonus ?? clickedItem;
        Cc.log("LevelPrefailDialog :: onClickBuy : " + lot.nameItem);
        if (_paidBonus != null)
        {
            activateBooster();
            return;
        }
        if (lot.nameItem == ASK_LOT) setAvailableFreeMoves(_level, false);
        buyBooster();
    }

    public virtual void buyBooster()
    {
        CategoryInterface.buttonClickDialog($"btnBuyBonusMoves_{lot.nameItem}{getVideoLotName()}", _area);
        CategoryBooster.buyBoosterSetPlaceLoseDialog();
        var isVideo = _currentClickedBonus!.showVideoAdv;
        if (isVideo) CategoryLevels.setVideoAdsClick();
        BuyBoostersController.getInstance().buyBooster(
            lot, _state, isVideo ? successVideoCallback : successBuyCallback, _billingApi, isVideo);
    }

    public virtual void successVideoCallback()
    {
        CategoryLevels.setVideoAdsViewed();
        SessionManager.sendVideoAdsMovesViewed();
        _userLevel!.availableSeeAdv = false;
        _repository.prefailOpeningCount = 0;
        _state.injector!.Get<AmplitudeLevelStatistic>().setVideoShow(lot.nameItem!);
        activateBooster();
    }

    public virtual void successBuyCallback()
    {
        if (lot.nameItem == _config.movesActionName) _user.updateData(new ValueMap { ["removeFirstPayMoves"] = true });
        activateBooster();
    }

    /// <summary>The level takes the moves as it takes any booster.</summary>
    public virtual void activateBooster()
    {
        var ed = _dialogManager!.ed;
        ed.dispatchEvent(new GameEvent(GameEvent.CREATE_COLOR_CELLS));
        ed.dispatchEvent(new GameEvent(GameEvent.CREATE_CLIMB_CELLS));
        touchable = false;
        ed.addEventListener(GameEvent.APPLY_BOOSTER, addStar);
        ed.addEventListener(GameEvent.BONUSMOVES_NULL_EVENT, onBonusMovesError);
        ed.dispatchEvent(new BoosterEvent(BoosterEvent.BOOSTER, movesBooster) { associatedBillingItem = lot });
    }

    public virtual void onBonusMovesError(BusEvent @event)
    {
        stopWaitingForMoves();
        touchable = true;
        _paidBonus = _user.boosters.getCount(movesBooster) > 0 ? _currentClickedBonus : null;
        Cc.errorch(CHANNEL, "bonusMoves is 0");
    }

    // The moves are there

    /// <summary>First the boosters fly that came with them.</summary>
    public virtual void addStar(BusEvent @event)
    {
        if (lot.nameItem!.Contains(VIDEO_LOT)) CategoryInterface.buttonClickDialog("eventRewardsReceived_" + lot.nameItem, _area);
        _buttonClose.removeEventListener(Event.TRIGGERED, onCloseClick);
        stopWaitingForMoves();
        _repository.soundManager.stopJingles();
        _repository.soundManager.playMusic(Sounds.AFTER_BUY_MOVES);
        if (_currentClickedBonus is not ItemBonusMovesBooster item)
        {
            rewardComplete(null);
            return;
        }
        _rewardsLayer.showRewards(
            [.. lot.rewards.Select(reward => new RewardAnimationData(reward.name!, item, reward.count))], rewardComplete);
    }

    public virtual void rewardComplete(Event? param)
    {
        var moves = _state.getUI()!.movesPanel;
        var target = moves.txtMoves is { } number ? middleOf(number) : moves.getStarTargetPoint();
        _state.injector!.Get<EffectsLayer>().createStarTween(
            _currentClickedBonus!.localToGlobal(new Point(0, 0)), target, STAR_SPEED, starComplete);
        closeWindowAfterBuy();
    }

    /// <summary>The dialog has gone meanwhile.</summary>
    public virtual void starComplete() => _state.getUI()?.movesPanel.updateMovesCount();

    public virtual void closeWindowAfterBuy()
    {
        Cc.logch(CHANNEL, "closeWindowAfterBuy");
        _repository.removeEventListener(UserEvent.UPDATED, userUpdateHandler);
        _currentClickedBonus = null;
        close();
    }

    void stopWaitingForMoves()
    {
        _dialogManager?.ed.removeEventListener(GameEvent.APPLY_BOOSTER, addStar);
        _dialogManager?.ed.removeEventListener(GameEvent.BONUSMOVES_NULL_EVENT, onBonusMovesError);
    }

    static Point middleOf(DisplayObject thing)
    {
        var bounds = thing.getBounds(thing.stage);
        return new Point(bounds.x + bounds.width / 2, bounds.y + bounds.height / 2);
    }
}
