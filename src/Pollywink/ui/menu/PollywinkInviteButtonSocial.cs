using System.Globalization;
using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game.events;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using quorlin.text;
using vantex.events;

namespace pollywink.ui.menu;

/// <summary>Asks the friend whom it shows for help. The server thanks for it with coins.</summary>
public class PollywinkInviteButtonSocial : PollywinkInviteButton
{
    public const int COINS_REWARD = 5;

    static readonly string[] ANSWERS =
        [SocialEvent.FRIEND_REQUEST_CANCEL, SocialEvent.FRIEND_REQUEST_FAIL, SocialEvent.FRIEND_REQUEST_SUCCESS];

    [Element("tfCoinsCount")] protected TextField? tfCoinsCount;

    public override void onLangChanged()
    {
        base.onLangChanged();
        tfCoinsCount?.text = "+" + COINS_REWARD.ToString(CultureInfo.InvariantCulture);
    }

    public override void updateVisibility() => visible = !Repository.getInstance().isMobile && _list.Count > 0;

    public override void triggered()
    {
        if (_helpUser == null) return;

        _level = Repository.getInstance().currentLevel;
        report("Click");
        var social = SocialApi.getInstance();
        foreach (var answer in ANSWERS)
            if (!social.hasEventListener(answer)) social.addEventListener(answer, sendHelpHandler);
        social.showRequestBox(_helpUser.userId, SocialTexts.getText("thereNeedYourHelp"), "", "inv");
        _userIndex++;
    }

    public virtual void sendHelpHandler(Event @event)
    {
        stopListening();
        if (@event.type == SocialEvent.FRIEND_REQUEST_SUCCESS) thank((SocialEvent)@event);
        else report("Fail");
        updateAvatar();
        Cc.log("sendHelpHandler " + @event.type);
    }

    public virtual void boosterSendComplete(ValueMap answer) => Cc.log("Server user invite complete");

    public override void dispose()
    {
        stopListening();
        base.dispose();
    }

    void thank(SocialEvent news)
    {
        var friend = news.friends is { Count: > 0 } friends ? TextForm.of(friends[0]) : _helpUser?.userId ?? "";
        Repository.getInstance().dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_SOCIAL, "InviteQuest"));
        report("Send");
        ApiConnector.getInstance().call(
            Methods.makeBonusFriendInvite("coins", SocialApi.getInstance().network, friend, COINS_REWARD), boosterSendComplete);
    }

    void report(string what) =>
        Analytics.trackDesign("Viral:FriendsPanel:PrizeInvite_" + what, 1, Analytics.areaLevel(_level));

    void stopListening()
    {
        foreach (var answer in ANSWERS) SocialApi.getInstance().removeEventListener(answer, sendHelpHandler);
    }
}
