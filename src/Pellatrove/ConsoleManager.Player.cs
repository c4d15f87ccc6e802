using dorrel.console;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.domain.billingItem;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.social.fb;

namespace pellatrove;

// What the server knows of the player.
public partial class ConsoleManager
{
    const string LINE = "~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~\n";

    const string OFFER_HELP = "\n" + LINE
        + "         SETOFFER HELP             \n" + LINE
        + " Format: \n"
        + " setoff <offerType> <offerStage> <userProfile> <dayNum> \n"
        + "  where:\n\n"
        + " <offerType> - name of particular offer, can be of these: \n"
        + "  'first_payment' or simply '1' \n"
        + "  'longtime_no_payment' or simply '2' \n"
        + "  'notif_special_offer_1' or simply '3' \n"
        + "  'email_special_offer_1' or simply '4' \n"
        + "  'email_special_offer_2' or simply '5' \n"
        + "  'daily_bonus' or simply '6' \n\n"
        + " <offerStage> - can be = 1..4; used only for 'first_payment' or 'longtime_no_payment'; \n"
        + "  for any other <offerType> it is ignored. \n\n"
        + " <userProfile> - sets user profile if needed (41,42,221,...);\n"
        + "  used only for 'longtime_no_payment' and can be '212' or '224' \n\n"
        + " <dayNum> - a day number for 'daily_bonus' \n\n"
        + " EXAMPLE: \n"
        + " /setoff 1 2 - will trigger offer 'first_payment' with parameter `stage` = '2'";

    /// <summary>By their numbers, from 1.</summary>
    static readonly string[] OFFERS =
        ["first_payment", "longtime_no_payment", "notif_special_offer_1", "email_special_offer_1", "email_special_offer_2", "daily_bonus"];

    /// <summary>What is being bought.</summary>
    protected BillingItem? _curBillingItem;

    static ISocialApi social => SocialApi.getInstance();
    static ApplicationConfig config => ApplicationConfig.getInstance();

    void addPlayerCommands()
    {
        addCommands(["myABGroup", "myAB"], myABGroup);
        addCommands(["groupAB", "setAB"], setAbCallback);
        addCommands(["setOffer", "setoff"], setOfferCallback);
        addCommands(["wipeMe", "wipe"], wipeMeCallback);
        addCommands(["wipeMe_WR"], wipeMeWRCallback);
        addCommands(["copyUser"], getUserCallback);
        addCommands(["removeUnlimitedLives", "rul"], removeUnlimitedLives);
        addCommands(["socialQuestReset"], resetSocialQuestCallback);
        addCommands(["finishQuestId"], finishQuestId);
        addCommands(["finishquesttasks"], finishQuestTasks);
        addCommands(["finishInviteTasks"], finishInviteTasks);
        addCommands(["buyItem"], buyItemCallback);
        addCommands(["tutorialStep"], setTutorialStep);
        addCommands(["myTutorialStep"], getTutorialStep);
        addCommands(["closeTutorial"], _ => _tutorialManager.stop());
        foreach (var gift in BoosterController.BOOSTERS_LIST.Append(Reward.TH_LIFE).Append(Reward.TH_COINS))
            addCommands(["b_" + gift], new GiftItem(gift).callbackConsole);
    }

    // Another player

    public static void wipeMeCallback(string args) => call(Methods.makeUserWipe(social.currentUserId, args), wipeMeApiCallback);

    public static void wipeMeApiCallback(ValueMap data)
    {
        social.logout();
        LocalData.getInstance().clear();
        _repository.reloadPage();
    }

    /// <summary>Goes on without a new start.</summary>
    public static void wipeMeWRCallback(string args) => call(Methods.makeUserWipe(social.currentUserId, args), wipeMeWRApiCallback);

    public static void wipeMeWRApiCallback(ValueMap data)
    {
        LocalData.getInstance().clear();
        Cc.log("Wipe user complete");
    }

    public static void getUserCallback(string args)
    {
        if (args == "") Cc.warn("Whom? Such as: copyUser 2001");
        else call(Methods.copyUser(words(args)[0], word(args, 1)), onUserCopied);
    }

    /// <summary>What is saved here belongs to the player of before, and would mix with the other one.</summary>
    static void onUserCopied(ValueMap data)
    {
        if (data.ContainsKey("response")) LocalUserDataProcessor.getInstance().clearLocalUser();
        _repository.reloadPage();
    }

    // Groups and offers

    public virtual void myABGroup(string args) => Cc.log($"{config.testAB} group");

    public virtual void setAbCallback(string args)
    {
        call(Methods.setTestAB(number(args)), updateGroupHandler);
        config.adminSetTestAB(number(args));
    }

    public virtual void updateGroupHandler(ValueMap data) => Cc.log("TestAB group changed =>", config.testAB);

    public virtual void setOfferCallback(string args)
    {
        var type = words(args)[0].Trim().ToLowerInvariant();
        if (type is "" or "?" or "/?")
        {
            Cc.log(OFFER_HELP);
            return;
        }
        if (type is [>= '1' and <= '6' and var digit]) type = OFFERS[digit - '1'];
        var profile = part(2);
        call(Methods.setOffer(type, part(1), profile, part(3)), setOfferCallback_completeHandler);
        if (profile > 0) config.adminSetTestAB(profile);

        int part(int place) => word(args, place) is { } text ? number(text) : -1;
    }

    public virtual void setOfferCallback_completeHandler(ValueMap data)
    {
        if (data.response() is not { } response || !response.ContainsKey("completed")) Cc.warn("setOffer complete unknown...");
        else if (response.flag("completed")) Cc.warn("setOffer SUCCESS!");
        else Cc.error("setOffer ERROR! message: " + response.text("message"));
    }

    // Lives and quests

    public virtual void removeUnlimitedLives(string args) => call(Methods.removeUnlimitedLives(), updateUser);

    public static void updateUser(ValueMap data) => _repository.user.updateData(data.response());

    public virtual void resetSocialQuestCallback(string args) => call(Methods.resetSocialQuest(social.currentUserId), resetSocialQuestApiCallback);

    public static void resetSocialQuestApiCallback(ValueMap data) => _repository.reloadPage();

    public virtual void finishQuestId(string args)
    {
        if (_repository.user.quest.tasks?.ElementAtOrDefault(number(args)) is not { } task)
        {
            Cc.warn($"You have no quest with a task {number(args)}");
            return;
        }
        task.addCount(task.need - task.count);
        call(Methods.makeQuestProgress(task.id, task.count, true), null);
    }

    public virtual void finishQuestTasks(string args)
    {
        foreach (var task in (string[])["0", "1", "2"]) finishQuestId(task);
    }

    /// <summary>As if a friend had begun to play.</summary>
    public virtual void finishInviteTasks(string args)
    {
        if (_repository.user.inviteInstallQuest.getFirstUnrewardedTask() is not { } task)
        {
            Cc.error("finishInviteTasks : you don't have any inviteInstallQuest");
            return;
        }
        if (task.completed)
        {
            Cc.error("finishInviteTasks : inviteInstallQuest is already completed");
            return;
        }
        var friend = args == "" ? null : UserRepository.findUser(args);
        if (args != "" && friend == null) Cc.error($"finishInviteTasks : user with id '{args}' does not exist in your friends list");
        if (friend == null)
        {
            var friends = social.getAppFriendsInfo();
            ArrayUtils.shuffleArray(friends, null);
            friend = friends.Find(other => !task.invitedFriends.Contains(other.userId!));
        }
        if (friend == null)
        {
            Cc.error("finishInviteTasks : you don't have any suitable app-friends");
            return;
        }
        Cc.log($"finishInviteTasks : sending invite_friends_quest cheat with friend '{friend.userId}'' {friend.getFullName()}");
        call(Methods.makeFinishInviteTasks(friend.userId!), finishInviteTasks_apiCallback);
    }

    public static void finishInviteTasks_apiCallback(ValueMap data)
    {
        Cc.log("finishInviteTasks : sending invite_friends_quest cheat was completed; updating user...");
        call(Methods.makeUserGet().disableVersionCheck(), finishInviteTasks_userGetApiCallback);
    }

    public static void finishInviteTasks_userGetApiCallback(ValueMap data)
    {
        Cc.log("finishInviteTasks : updating user complete.");
        updateUser(data);
    }

    // Purchases

    public virtual void buyItemCallback(string args)
    {
        _curBillingItem = _repository.billingItemManager.getItemById(args);
        if (_curBillingItem == null) Cc.warn($"The shop has no item \"{args}\"");
        else _billingApi.buy(_curBillingItem, billingSuccessHandler, billingFailHandler);
    }

    public virtual void billingSuccessHandler() => Cc.log("Success buy " + _curBillingItem!.nameItem);

    public virtual void billingFailHandler() => Cc.log("Fail buy " + _curBillingItem!.nameItem);

    // Lessons

    /// <summary>Here each lesson waits for its level or screen, and none can be called.</summary>
    public virtual void setTutorialStep(string args) =>
        Cc.warn("TUTORIAL FINISHED command not available: lessons begin with their levels, such as: playLevel 1");

    public virtual void getTutorialStep(string args)
    {
        var lessons = _repository.user.tutorial;
        Cc.log(lessons.completed ? "No tutorial" : $"Tutorial step:{lessons.step}");
    }

    static void call(Method method, Action<ValueMap>? callback) => ApiConnector.getInstance().call(method, callback);
}

/// <summary>A command that sends the player a present from himself.</summary>
public record GiftItem(string boostName)
{
    public virtual void callbackConsole(string value) => GiftHelper.getInstance().sendGiftToFriend(
        SocialApi.getInstance().currentUserId ?? ApplicationConfig.getInstance().userId ?? "", boostName, Math.Max(1, ValueForm.leadingInteger(value)));
}
