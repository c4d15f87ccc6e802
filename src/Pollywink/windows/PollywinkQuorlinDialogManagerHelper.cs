using pellatrove.ui.comix;
using pellatrove.windows;
using pellatrove.windows.actionDialog;
using pellatrove.windows.dialogManager;
using pellatrove.windows.errorDialog;
using pellatrove.windows.eventDialog;
using pellatrove.windows.gameChangeDialog;
using pellatrove.windows.prefailDialog;
using pellatrove.windows.shopCoinsDialog;

namespace pollywink.windows;

/// <summary>Says which dialogs this game has.</summary>
public class PollywinkQuorlinDialogManagerHelper(DialogManager manager) : DialogManagerHelper(manager)
{
    public override void registerDialogs()
    {
        registerDialog(DialogList.SETTINGS_DIALOG, typeof(PollywinkSettingsDialog));
        registerDialog(DialogList.SETTINGS_DIALOG_SMALL, typeof(PollywinkSettingsDialogSmall));
        registerDialog(DialogList.POPUP_GAME_UPDATE, typeof(PollywinkPopupGameUpdate));
        registerDialog(DialogList.GAME_START, typeof(PollywinkLevelStartDialog));
        registerDialog(DialogList.LOCATION_COMPLETE, typeof(PollywinkLocationCompleteDialog));
        registerDialog(DialogList.GAME_PAUSE, typeof(PollywinkGamePauseDialog));
        registerDialog(DialogList.SHOP_LIFE, typeof(PollywinkBuyLifeDialog));
        registerDialog(DialogList.GAME_LOSE, typeof(LevelPrefailDialog));
        registerDialog(DialogList.ERROR, typeof(ErrorDialog));
        registerDialog(DialogList.NEW_PAYER_PROMOTION_DIALOG, typeof(NewPayerPromotionDialog));
        registerDialog(DialogList.GAME_WIN, typeof(PollywinkLevelWinDialog));
        registerDialog(DialogList.RETRY_DIALOG, typeof(PollywinkLevelRetryDialog));
        registerDialog(DialogList.MAIL_DIALOG, typeof(PollywinkMailDialog));
        registerDialog(DialogList.BOOST_UNLOCK_DIALOG, typeof(PollywinkBoosterUnlockDialog));
        registerDialog(DialogList.BOOSTER_SHOP, typeof(PollywinkBoosterBuyDialog));
        registerDialog(DialogList.GAME_CHANGE_DIALOG, typeof(GameChangeDialog));
        registerDialog(DialogList.PURCHASE_FAILED_DIALOG, typeof(PollywinkPurchaseFailedDialog));
        registerDialog(DialogList.PURCHASE_SUCCESS_DIALOG, typeof(PollywinkPurchaseSuccessDialog));
        registerDialog(DialogList.COMING_SOON, typeof(PollywinkLastLocationDialog));
        registerDialog(DialogList.QUEST_DIALOG, typeof(QuestDialog));
        registerDialog(DialogList.WELCOME_BACK_DIALOG, typeof(WelcomeBackDialog));
        registerDialog(DialogList.BONUS_1000_PRESENT_DIALOG, typeof(PollywinkPresentDialog));
        registerDialog(DialogList.BEST_RESULT_DIALOG, typeof(PollywinkBestResultDialog));
        registerDialog(DialogList.DAILY_BONUS_DIALOG, typeof(PollywinkDailyBonusDialog));
        registerDialog(DialogList.FRIENDS_LIST_DIALOG, typeof(PollywinkFriendsListDialog));
        registerDialog(DialogList.FRIENDS_SEND_LIVES_DIALOG, typeof(PollywinkFriendsListDialog));
        registerDialog(DialogList.FRIENDS_INVITE_DIALOG, typeof(PollywinkFriendsInviteDialog));
        registerDialog(DialogList.CONNECT_DIALOG, typeof(ConnectDialog));
        registerDialog(DialogList.FB_CONNECT_DIALOG, typeof(FBConnectDialog));
        registerDialog(DialogList.SHOP_COINS, typeof(ShopCoinsDialog));
        registerDialog(DialogList.APP_RATE_DIALOG, typeof(PollywinkAppRateDialog));
        registerDialog(DialogList.STORYLINE_DIALOG, typeof(PollywinkStorylineDialog));
        registerDialog(DialogList.INSTALL_MOB_DIALOG, typeof(PollywinkInstallMobDialog));
        registerDialog(DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG, typeof(UnlimitedLifeExpiredDialog));
        registerDialog(DialogList.ACCOUNT_SYNC_DIALOG, typeof(AccountSyncDialog));
        registerDialog(DialogList.ADMIN_REWARD, typeof(AdminRewardDialog));
        registerDialog(DialogList.SEASON_ACTION_DIALOG, typeof(ActionManyStatesDialog));
        registerDialog(DialogList.EVENT_DIALOG, typeof(EventDialog));
        registerDialog(DialogList.GET_EVENT_DIALOG, typeof(GetEventDialog));
        registerDialog(DialogList.EVENT_CALL_DIALOG, typeof(EventCallDialog));
        registerDialog(DialogList.UNIVERSAL_ACTION_DIALOG, typeof(UniversalActionDialog));

        // Hard levels and fights look no different.
        registerDialog(DialogList.GAME_START_BOSS, typeof(PollywinkLevelStartDialog));
        registerDialog(DialogList.GAME_START_HARD, typeof(PollywinkLevelStartDialog));
        registerDialog(DialogList.GAME_WIN_BOSS, typeof(PollywinkLevelWinDialog));
        registerDialog(DialogList.GAME_WIN_HARD, typeof(PollywinkLevelWinDialog));
        registerDialog(DialogList.RETRY_DIALOG_BOSS, typeof(PollywinkLevelRetryDialog));
        registerDialog(DialogList.RETRY_DIALOG_HARD, typeof(PollywinkLevelRetryDialog));

        registerDialog(DialogList.ALERT_DIALOG, typeof(AlertDialog));
        registerDialog(SupperDialog.NAME, typeof(SupperDialog));
        registerDialog(DialogList.COMIX_DIALOG, typeof(ComixDialog));
    }
}
