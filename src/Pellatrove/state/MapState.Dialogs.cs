using System.Globalization;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.net;
using pellatrove.social;
using pellatrove.tutorial.steps;
using pellatrove.windows.appRateDialog;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using vantex.events;

namespace pellatrove.state;

/// <remarks>This part opens the dialogs that are due when the player comes to the map: of most kinds only one at a time.</remarks>
public partial class MapState
{
    const string INSTALL_SHOWN = "install_mob_dialog_shown_date";

    /// <summary>The player rates the game after a level above it.</summary>
    const int UNRATED_LEVELS = 10;

    /// <summary>The count of a booster that nobody is given.</summary>
    const int NO_PRESENT = -999;

    /// <summary>The dialogs that were opened since the player came.</summary>
    protected int _windowCount;

    /// <summary>The player has left a level without a life: he is offered another game, and nothing else.</summary>
    protected bool _mayChangeGame;

    /// <summary>When the dialog closes, the player learns that his unlimited lives are over.</summary>
    bool _isExpiryDue;

    // What the last level has brought

    public virtual void showCompleteQuestDialog()
    {
        if (_questManager.enabled && hasResult && (_questManager.progressAndShowed() || _levelResult.firstQuest))
            openCounted(DialogList.QUEST_DIALOG);
    }

    public virtual void checkOpenBonuses()
    {
        if (_levelResult is not { result: LevelResultDO.WIN_RESULT, endedLevel: { } ended }
            || _repository.unlockBoosterOnCurrentLevel(ended.level) is not { } booster) return;

        var present = _repository.gameConfig.rewardsForUser.Find(reward => reward.name == booster);
        openCounted(DialogList.BOOST_UNLOCK_DIALOG, new BoosterUnlockWindowParams(booster, present?.count ?? NO_PRESENT));
    }

    public virtual void showGiftDialog(Action callback)
    {
        var offers = _repository.user.specialOffer?.data ?? [];
        foreach (var offer in offers)
        {
            if (offer.isSpecialOffer) continue;

            var isLast = offer == offers[^1];
            if (offer.actionType == BillingAction.LEVEL1000)
            {
                _location.playChestOpenAnimation(offer, isLast, (opened, last) =>
                {
                    openDialogRewards(opened, last);
                    callback();
                });
                return;
            }
            openCounted(DialogList.WELCOME_BACK_DIALOG, new WelcomeBackWindowParams(offer, isLast));
        }
        callback();
    }

    public virtual void openDialogRewards(BillingAction? billingAction, bool isLast) =>
        openCounted(DialogList.WELCOME_BACK_DIALOG, new WelcomeBackWindowParams(billingAction!, isLast));

    // Everything else that waits for the player

    public virtual void afterOpenChestCallBack() =>
        _mayChangeGame = _levelResult.endedLevel == null && hasResult && _repository.user.canOpenChangeWindow();

    /// <summary>Whether another dialog may ask for the player's time.</summary>
    protected bool isCalm => _windowCount == 0 && !_mayChangeGame;

    public virtual void showAdminRewards()
    {
        if (!_mayChangeGame && _repository.user.adminRewards != null) _dialogManager.createWindow(DialogList.ADMIN_REWARD);
    }

    public virtual void showUnlimitedExpired()
    {
        if (!isCalm || !isExpiryUntold) return;

        _windowCount++;
        tellOfExpiry();
    }

    /// <summary>The time is over while the player looks at the map.</summary>
    public virtual void showUnlimitedExpiredHandler(Event @event) => tellOfExpiry();

    public virtual void checkRateDialog()
    {
        if (!isCalm || !SocialApi.getInstance().isAllowedAppRate()
            || _levelResult is not { result: LevelResultDO.WIN_RESULT, endedLevel.level: > UNRATED_LEVELS }) return;

        Cc.log("RateDialog :: isShownedThisSession =", AppRateDialog.isShownedThisSession);
        if (!AppRateDialog.isShownedThisSession && !AppRateDialog.isAlreadyRated() && !AppRateDialog.getIsShownToday())
            openCounted(DialogList.APP_RATE_DIALOG);
    }

    public virtual void showEventCallDialog()
    {
        var chests = _repository.user.chests;
        if (isCalm && chests is { available: true, eventCallWindowShowed: false }) openCounted(chests.eventCallWindowName);
    }

    public virtual void showMailDialog()
    {
        if (isCalm && MailManager.getInstance() is { needOpenDialog: true, showed: false }) openCounted(DialogList.MAIL_DIALOG);
    }

    /// <summary>Once a day.</summary>
    public virtual void showInstallMobDialog()
    {
        if (_repository.isMobile || !isCalm || SocialApi.getInstance().network == "YM" || _repository.user.hasLinkedAccount
            || !ApplicationConfig.getInstance().hasMobileVersion) return;

        var today = Host.Time.GetLocalNow().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        if (LocalData.getInstance().getString(INSTALL_SHOWN) == today) return;

        LocalData.getInstance().setString(INSTALL_SHOWN, today);
        openCounted(DialogList.INSTALL_MOB_DIALOG);
    }

    public virtual void showQuestDialog()
    {
        if (!_repository.isMobile && isCalm && !_questManager.showed && _questManager.openDialogAtStart())
            openCounted(DialogList.QUEST_DIALOG);
    }

    /// <summary>An offer for players who have lost and can't afford help.</summary>
    public virtual void showActionDialog()
    {
        var (user, offer) = (_repository.user, _repository.user.billingAction);
        if (isCalm && SocialApi.getInstance().isBillingReady() && offer is { available: true, isManyStateAction: true }
            && user.findLastLevel() >= BillingAction.MANY_STATE_ACTION_AVAILABLE_FROM_LEVEL
            && _levelResult.result == LevelResultDO.LOSE_RESULT
            && user.currency.coins < _repository.gameConfig.availableActionMinCoins)
            openCounted(offer.windowName);
    }

    public virtual void showBonusLocOpenDialog() { }

    /// <summary>Opens a dialog that leads on when it closes. Without it the game leads on at once.</summary>
    protected void openAndGoOn(string name, DialogWindowParams param)
    {
        _dialogManager.createWindow(name, param);
        if (!_dialogManager.hasWindow(name)) param.callback?.Invoke();
    }

    void openCounted(string name, DialogWindowParams? param = null, bool top = false)
    {
        _windowCount++;
        _dialogManager.createWindow(name, param, top);
    }

    /// <summary>Whoever is in a dialog may get more of that time there. He is told when he leaves it, before the next one opens.</summary>
    void tellOfExpiry()
    {
        _isExpiryDue = isExpiryUntold && _dialogManager.currentWindow() != null;
        if (isExpiryUntold && !_isExpiryDue) _dialogManager.createWindow(DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG, top: true);
    }

    bool isExpiryUntold => isOnline && !TutorialMapDialogConstructor.tutorialStarted
        && _repository.user.lives is { showUnlimitedExpired: true, hasUnlimitedLife: false };

    static bool isOnline => ApiConnector.getInstance().online;
}
