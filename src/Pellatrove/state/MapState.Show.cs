using System.Globalization;
using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.quorlin.location;
using pellatrove.sound;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using BusEvent = vantex.events.Event;

namespace pellatrove.state;

/// <remarks>This part says what happens when the player comes, and shows what the last level has brought.</remarks>
public partial class MapState
{
    /// <summary>Seconds until a new level opens.</summary>
    const float UNLOCKING = 0.5f;

    /// <summary>The level whose stars are being shown, and what comes then.</summary>
    protected UserLevel? _userLevel;
    protected Action? _callback;

    protected LocationRoadPoint? _openedLabelQuorlin;

    /// <summary>None before the player sees the map.</summary>
    MapShow? _show;

    /// <summary>Everything that happens when the player comes to the map, in this order. Each game adds steps of its own.</summary>
    protected virtual MapShow createShow() => new(_dialogManager, unlockCliks)
    {
        { showRewardFromEvent, hasResult },
        continueShow,
        timeLineActions,
        showProgress,
        onCompleteProgress,
        onCompleteAvatar,
        checkDailyBonus,
        { showRewardFromEvent, !hasResult },
        showCompleteQuestDialog,
        checkOpenBonuses,
        showGiftDialog,
        afterOpenChestCallBack,
        showAdminRewards,
        showUnlimitedExpired,
        checkRateDialog,
        showEventCallDialog,
        showMailDialog,
        showInstallMobDialog,
        showQuestDialog,
        showActionDialog,
        showBonusLocOpenDialog,
        triggerScript,
    };

    // Hooks
    public virtual void playStartSound() { }
    public virtual void playShowStarsSound(int stars) { }

    public override void show()
    {
        base.show();
        _windowCount = 0;
        _soundManager.playMusic(Sounds.MAIN_THEME);
        if (_repository.testMode) return;

        if (!_stateData!.showStarsHint)
        {
            startShowLocation();
            return;
        }
        unlockCliks();
        _dialogManager.setWaitScreenVisible(false);
        startAvatar(null);
    }

    public virtual void startShowLocation()
    {
        Cc.logch(LOG, "startShowLocation", hasResult);
        _show = createShow();
        _ed.addEventListener(DialogEvent.CLOSE_DIALOG, onDialogClosed);
        _show.start();
    }

    /// <summary>Hands out what the player has won in the season's event.</summary>
    public virtual void showRewardFromEvent(Action callback)
    {
        var chests = _repository.user.chests;
        if (chests.getRewardsCanClaim() is not { Count: > 0 } rewards)
        {
            callback();
            return;
        }
        foreach (var reward in rewards)
        {
            chests.setRewardClaimed(reward);
            var isLast = reward == rewards[^1];
            _windowCount++;
            openAndGoOn(chests.eventGetWindowName, new EventWindowParams(reward, isLast, isLast ? callback : null));
        }
        Cc.logch(LOG, "finish showRewardFromEvent");
    }

    public virtual void continueShow() => playStartSound();

    public virtual void timeLineActions()
    {
        _dialogManager.setWaitScreenVisible(true, false, false);
        startAvatar(null);
    }

    // The level that was won, and the one that it opens

    public virtual void showProgress(Action callback)
    {
        if (_levelResult.result != LevelResultDO.WIN_RESULT)
        {
            callback();
            return;
        }
        if (_levelResult.openedLevel == null || _levelResult.endedLevel == null)
            Cc.errorch(LOG, "ACHTUNG!!! levelResult has bad params!");
        showLevelOpen(_levelResult.openedLevel);
        showLevelUpdate(_levelResult.endedLevel, callback);
    }

    public virtual void showLevelOpen(UserLevel? userLevel)
    {
        if (userLevel == null || userLevel.completed) return;

        CategoryLevels.LEVELS_OPENED++;
        Analytics.trackDesign(CategoryLevels.PROGRESS_OPEN_LEVEL, CategoryLevels.LEVELS_OPENED, Analytics.areaLevel(userLevel.level));
        _openedLabelQuorlin = _location.findLabelOrEvent(userLevel.level);
        if (_openedLabelQuorlin == null) return;

        Delayed.call0(UNLOCKING, _openedLabelQuorlin.setStateUnlockedAnimation);
        _openedLabelQuorlin.setText(userLevel.name);
    }

    public virtual void showLevelUpdate(UserLevel? userLevel, Action callback)
    {
        if (userLevel == null) callback();
        else showLevelUpdateLocation(userLevel, callback);
    }

    public virtual void showLevelUpdateLocation(UserLevel userLevel, Action callback)
    {
        (_userLevel, _callback) = (userLevel, callback);
        if (userLevel.star > 0) _location.removeRewardEventLabel(userLevel.level);
        var point = _location.findLabel(userLevel.level);
        if (point == null || userLevel.star <= 0)
        {
            point?.setStateStar(0, false);
            callback();
            return;
        }
        preHideRewardClipBeforeAnimatedShow();
        point.setStateStar(userLevel.star, true, onStarsAnimationCompleted);
        playShowStarsSound(userLevel.star);
    }

    public virtual void onStarsAnimationCompleted()
    {
        _location.findLabel(_userLevel!.level)?.setStateStar(_userLevel.star, false);
        onCompleteLevelPointUpdate(_userLevel, _callback!);
    }

    public virtual void preHideRewardClipBeforeAnimatedShow() => _location.showReward(getNewRewardItemName(_userLevel!), false, false);

    public virtual void onCompleteLevelPointUpdate(UserLevel userLevel, Action callback) =>
        showRewardClip(getNewRewardItemName(userLevel), true, callback);

    /// <summary>What the level brings.</summary>
    public virtual string getNewRewardItemName(UserLevel userLevel)
    {
        var id = userLevel.level.ToString(CultureInfo.InvariantCulture);
        return location.mapRewards?.part(id)?.text("newItem") ?? id;
    }

    public virtual void showRewardClip(string id, bool addAnimation, Action callback)
    {
        _location.showReward(id, true, addAnimation);
        callback();
    }

    // The way to the next level

    public virtual void onCompleteProgress(Action callback) => startAvatar(callback);
    public virtual void onCompleteAvatar() => _dialogManager.setWaitScreenVisible(false);

    public virtual void checkDailyBonus(Action callback) => _dailyBonusManager.check(windowCount =>
    {
        _windowCount += windowCount;
        callback();
    });

    protected bool hasResult => _levelResult.result != null;

    void onDialogClosed(BusEvent @event)
    {
        forgetWin();

        // Dialogs also close because the player leaves.
        if (_repository.stateManager.currentState != this) return;

        // Nobody is sent to the shop once more who has left it without a life.
        if (((DialogEvent)@event).queueNode.windowName == DialogList.SHOP_LIFE && !canPlay) removeStartDialogDelay();
        if (_isExpiryDue) tellOfExpiry();
        _show!.dialogClosed();
    }
}
