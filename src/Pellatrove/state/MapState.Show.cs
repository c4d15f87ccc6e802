using System;
using System.Globalization;
using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.quorlin.location;
using pellatrove.sound;
using pellatrove.windows.dialogManager.dialogWindowParams;

namespace pellatrove.state;

/// <remarks>
/// This part shows what the last level has brought. Each step calls the next one exactly once, whatever is missing, or the player
/// could never touch the map again.
/// </remarks>
public partial class MapState
{
    /// <summary>Seconds until a new level opens.</summary>
    const float UNLOCKING = 0.5f;

    /// <summary>The level whose stars are being shown, and what comes then.</summary>
    protected UserLevel? _userLevel;
    protected Action? _callback;

    protected LocationRoadPoint? _openedLabelQuorlin;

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
        if (hasResult) showRewardFromEvent(continueShow);
        else continueShow();
    }

    /// <summary>Hands out what the player has won in the season's event.</summary>
    public virtual void showRewardFromEvent(Action callback)
    {
        Cc.logch(LOG, "showRewardFromEvent");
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

    public virtual void continueShow()
    {
        Cc.logch(LOG, "continueShow");
        playStartSound();
        timeLineActions();
    }

    public virtual void timeLineActions()
    {
        Cc.logch(LOG, "timeLineActions");
        _dialogManager.setWaitScreenVisible(true, false, false);
        startAvatar(null);
        showProgress(onCompleteProgress);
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

    public virtual void onCompleteProgress()
    {
        Cc.logch(LOG, "onCompleteProgress");
        startAvatar(onCompleteAvatar);
    }

    public virtual void onCompleteAvatar()
    {
        Cc.logch(LOG, "onCompleteAvatar");
        _dialogManager.setWaitScreenVisible(false);
        _dailyBonusManager.check(checkRewardsFromEvent);
    }

    /// <param name="windowCount">How many dialogs have greeted the player.</param>
    public virtual void checkRewardsFromEvent(int windowCount)
    {
        // The player may have left before the server answered.
        if (!initialized) return;

        _windowCount += windowCount;
        if (hasResult) completeCheck();
        else showRewardFromEvent(completeCheck);
    }

    public virtual void completeCheck()
    {
        showCompleteQuestDialog();
        checkOpenBonuses();
        showGiftDialog(afterOpenChestCallBack);
    }

    protected bool hasResult => _levelResult.result != null;
}
