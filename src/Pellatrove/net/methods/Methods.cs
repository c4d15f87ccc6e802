/*
 * Gathers the creation of server calls in one place, so that callers get a plain Method and need
 * not know its class. Each factory only builds the call and returns it; sending is left to the
 * caller. Arguments pass straight to the constructors, where the rules for null and default values
 * are kept. The one piece of shared state is injector, which makeLevelEnd uses and which therefore
 * has to be set before a level ends.
 */
using injection;

namespace pellatrove.net.methods;

/// <summary>Makes calls to the game server.</summary>
public class Methods
{
    /// <summary>The application's, for calls that need services.</summary>
    public static IInjector? injector;

    /// <param name="time">The device's, in milliseconds.</param>
    public static Method makeSyncTime(double time) => new MethodSyncTime(time);

    public static Method makeGameConfig() => new MethodConfigGame();
    public static Method makeUserGet() => new MethodUserGet();
    public static Method makeUserSocialParams() => new MethodUserSocialParams();
    /// <summary>
    /// Takes no arguments, as the call adds no parameters of its own.
    /// </summary>
    public static Method makeTokenExtend() => new MethodTokenExtend();
    /// <summary>
    /// The call answers itself with the same language, even online.
    /// </summary>
    public static Method makeUserSetLanguage(string lang) => new MethodUserSetLanguage(lang);
    /// <summary>
    /// Both arguments are bools, so swapping them would compile and exchange the player's two
    /// settings.
    /// </summary>
    public static Method setSoundSettings(bool sound, bool music) => new MethodUserSetSoundSettings(sound, music);
    /// <summary>
    /// Building the call changes nothing yet; the local user is updated when its
    /// emulateServerResponse runs.
    /// </summary>
    public static Method setShowStoryLine(bool show) => new MethodUserSetStorylineSettings(show);
    public static Method setPushNotifSettings(bool enabled) => new MethodUserSetPushNotifSettings(enabled);
    public static Method setTestAB(int testAB) => new MethodUserSetTestAB(testAB);

    /// <summary>
    /// The name goes out as offerType. With stage 0, profile 2 and day 0 only offerType and
    /// userProfile are sent, since numbers below 1 are left out.
    /// </summary>
    public static Method setOffer(string offerName, int offerStage, int userProfile, int dayNum) =>
        new MethodUserSetOffer(offerName, offerStage, userProfile, dayNum);

    /// <summary>
    /// No names are given, so params_list stays out of the request and the server picks the usual
    /// values.
    /// </summary>
    public static Method makeUserUpdate() => new MethodUserGetCustomParams();
    /// <summary>
    /// A null env leaves that key out of the request.
    /// </summary>
    public static Method copyUser(string socialId, string? env) => new MethodUserCopy(socialId, env);
    /// <summary>
    /// The second argument is the database shard, sent as dbShard, and not a set of parameters.
    /// </summary>
    public static Method makeUserWipe(string? currentUserId, string? @params) => new MethodUserWipe(currentUserId, @params);
    public static Method resetSocialQuest(string? currentUserId) => new MethodUserResetSocialQuest(currentUserId);
    public static Method removeUnlimitedLives() => new MethodRemoveUnlimitedLives();
    /// <summary>
    /// Easily confused with makeStatusOffer: this one takes the reward, while the other only asks
    /// about the offer.
    /// </summary>
    public static Method makeStatusGet(string network) => new MethodStatusOfferGet(network);
    public static Method makeStatusOffer(string network) => new MethodStatusOfferInfo(network);

    public static Method makeOpenLevel(int level) => new MethodLevelOpen(level);

    public static Method makeSimplificationByBooster(int level, int indexByBooster) =>
        new MethodLevelBoosterSimplification(level, indexByBooster);

    public static Method makeLevelClose(int level) => new MethodLevelClose(level);

    /// <summary>
    /// The level end is the only call here that gets services injected, so it must be built through
    /// this factory and not with new.
    /// </summary>
    public static Method makeLevelEnd(int lv, int scores, int star, bool completed, int testAB)
    {
        var end = new MethodLevelEnd(lv, scores, star, completed, testAB);
        // With no injector set, the call is returned without its services and nothing is reported.
        injector?.injectInto(end);
        return end;
    }

    public static Method makeLocationRequirements(string network, int locationId) => new MethodLocationRequirements(network, locationId);
    public static Method makeLocationOpen(int locationId) => new MethodLocationOpen(locationId);
    public static Method makeLocationBuy(int locationId) => new MethodLocationBuy(locationId);
    public static Method makeLocationCatShowed(int locationId) => new MethodLocationCatShowed(locationId);
    public static Method makeLocationCoinsInfo(int locationNum) => new MethodLocationCoinsInfo(locationNum);
    public static Method makeCoinsFromLocation(int locationNum) => new MethodLocationTakeCoins(locationNum);
    public static Method makeClaimMailBoxReward(int location) => new MethodClaimMailBoxReward(location);

    /// <summary>
    /// The two friend ids are both strings and go out under different keys, so keep their order;
    /// only friendId may be null.
    /// </summary>
    public static Method makeMailTake(int mailId, string? friendId, string friendDbId) => new MethodMailTake(mailId, friendId, friendDbId);
    public static Method makeMailRemove(int mailId) => new MethodMailRemove(mailId);

    public static Method makeMailSendGift(string? network, string friend, string gift, int count) =>
        new MethodMailSendGift(network, friend, gift, count);

    /// <summary>
    /// Without a locationId the constructor gets 0.
    /// </summary>
    public static Method makeMailSendRequest(string? network, string friend, string gift, int locationId = 0) =>
        new MethodMailSendRequest(network, friend, gift, locationId);

    /// <summary>
    /// Takes the letter's id before the friend's, and has no friendId, unlike makeMailTake.
    /// </summary>
    public static Method makeMailSendResponse(string? network, int mailId, string friendDbId) =>
        new MethodMailSendResponse(network, mailId, friendDbId);

    /// <summary>
    /// The list is handed on as it is; no copy is made here, nor in the other friend calls below.
    /// </summary>
    public static Method makeFriendsTop(string? network, List<string> friends) => new MethodFriendsTop(network, friends);
    public static Method makeFriendsForInvite(string? network, List<string> friends) => new MethodFriendsForInvite(network, friends);
    public static Method makeFriendsForLifeRequest(string? network, List<string> friends) => new MethodFriendsForLifeRequest(network, friends);

    public static Method makeFriendsForLocationOpening(string? network, List<string> friends) =>
        new MethodFriendsForLocationOpening(network, friends);

    public static Method makeFriendsLocation(string? network, string friend) => new MethodFriendsLocation(network, friend);
    public static Method makeCoinsFromFriendLocation(string? network, string friend) => new MethodFriendsCollectCoins(network, friend);

    public static Method makeBonusFriendInvite(string booster, string? network, string friend, int count) =>
        new MethodBonusFriendInvite(booster, network, friend, count);

    public static Method makeLevelTop(string? network, int levelNumber, List<string> friends) =>
        new MethodLevelTop(network, levelNumber, friends);

    public static Method makeLeaderboardTop() => new MethodLeaderboardTop();

    /// <summary>
    /// The call's emulateServerResponse skips the request without asking isOnline, so isDelayed has
    /// no part in that choice.
    /// </summary>
    public static Method makeQuestProgress(int taskId, int count, bool isDelayed) => new MethodQuestProgress(taskId, count, isDelayed);
    /// <summary>
    /// Without a type the key is left out of the request.
    /// </summary>
    public static Method makeClaimReward(string? type = null) => new MethodQuestClaimReward(type);
    /// <summary>
    /// For one task; makeClaimReward above sends questTask's counterpart quest.claimReward, with a
    /// type instead of an id.
    /// </summary>
    public static Method makeClaimTaskReward(int taskId) => new MethodQuestTaskClaimReward(taskId);
    public static Method makeFinishInviteTasks(string friendSocialId) => new MethodFinishInviteTasks(friendSocialId);
    public static Method makeGetDailyBonusInfo() => new MethodGetDailyBonusInfo();
    public static Method makeClaimDailyBonusReward() => new MethodClaimDailyBonusReward();
    public static Method makeLotteryConfig() => new MethodConfigLottery();
    public static Method makeLotterySpin(string lottery) => new MethodLotterySpin(lottery);
    /// <summary>
    /// This call sets MULTI_TRIES, as do those for the player, the language and the time.
    /// </summary>
    public static Method makeNewsGet(string? network, int newsId) => new MethodNewsGet(network, newsId);

    /// <summary>
    /// The order differs from the constructor's: testAB comes second here but fourth there. It and
    /// profileType are both ints, so a mix-up would compile.
    /// </summary>
    public static Method makeMobileShopData(
        string? network, int testAB, bool sale = false, string currency = "USD", int profileType = 1) =>
        new MethodBillingGetMobileShopData(network, sale, currency, testAB, profileType);

    public static Method useSpecialOffer(string item) => new MethodBillingUseSpecialOffer(item);
    public static Method billingCancelPayment() => new MethodBillingCancelPayment();

    /// <summary>A batch. Only the connector sends them.</summary>
    public static Method multiCommand(List<MethodQueueNode> commands) => new MethodCommands(commands);

    public static Method makeBuyItem(string item, string place, float goal, int level, int attempt) =>
        new MethodBillingBuyItem(item, place, goal, level, attempt);

    public static Method makeMailCheck(bool delayed) => new MethodMailCheck(delayed);
}
