using pellatrove.domain.billingItem;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.social.fb;
using pellatrove.social.ym;
using Platform;
using vantex.display;
using Xunit;

namespace pellatrove.social;

/// <summary>The game in a page of the test network.</summary>
public sealed class WebClientTests : OfflineTestBase
{
    const string PEOPLE = """
        [{"me":{"id":"1001","first_name":"Amalia","birthday":"04/17/1990","picture":{"data":{"url":"me.jpg"}}},
          "friends":[{"id":"2001","first_name":"Mirabel","installed":true},"odd",{}],"invitable_friends":[{"id":"2001"},{"id":"3001"}]}]
        """;

    readonly List<string> _events = [];
    readonly TestPage _page = new();
    readonly SocialApi _social = new();

    public WebClientTests()
    {
        shipped.Add("testNetwork.json", PEOPLE);
        Host.Network = new TestNetwork();
        Host.Page = _page;
        foreach (var type in new[]
        {
            SocialEvent.FOCUS_CHANGED, SocialEvent.SOCIAL_CONNECT, SocialEvent.PERMISSION_GET, SocialEvent.GROUP_MEMBER,
            SocialEvent.FRIEND_REQUEST_SUCCESS, SocialEvent.FRIEND_REQUEST_SUCCESS_STATISTIC, SocialEvent.FRIEND_REQUEST_FAIL,
            SocialEvent.WALL_POST_SUCCESS, SocialEvent.WALL_POST_SUCCESS_STATISTIC, SocialEvent.WALL_POST_CANCELED,
            SocialEvent.ORDER_SUCCESS, SocialEvent.ORDER_CANCELED, SocialEvent.ORDER_FAIL,
        })
            _social.addEventListener(type, @event => _events.Add(string.Join(':', [type, .. ((SocialEvent)@event).args ?? []])));
    }

    static TestNetwork network => (TestNetwork)Host.Network;

    public override void Dispose()
    {
        var log = string.Join('\n', ((MemoryLog)Host.Log).Entries.Select(static entry => entry.Message));
        var secret = Host.Network.Token?.Text ?? "no token";
        UserRepository.unregisterAllUsers();
        base.Dispose();
        foreach (var word in new[] { secret, "Amalia", "Mirabel", "2001", "pond" }) Assert.DoesNotContain(word, log);
    }

    [Fact]
    public void A_page_whose_server_knows_the_friends()
    {
        open("FB");
        choose("Amalia");
        TestPage.people((me, friends, others) =>
        {
            me["permissions"] = new ValueMap { ["data"] = TestPage.permissions };
            _social.parseSocialParams(new ValueMap { ["me"] = me, ["friends"] = friends, ["invitable_friends"] = others });
        });
        seconds(1);
        Assert.Equal(("1001", "Amalia", 1990), (_social.currentUserId, repository.socialUser!.firstName, repository.socialUser.year));
        Assert.Equal(network.Token!.Text, _social.accessToken);
        checkFriends();
        Assert.Equal("socialConnect", told());

        Assert.Equal((true, false), (_social.havePermission("user_friends"), _social.havePermission(FbApi.PUBLISH_ACTIONS)));
        _social.getPermission([FbApi.PUBLISH_ACTIONS]);
        choose("Allow");
        _social.updatePermissions();
        Assert.Equal(("permissionSuccess:True socialConnect", true), (told(), _social.havePermission(FbApi.PUBLISH_ACTIONS)));

        _social.showRequestBox("2001,3001", "Help!", "", "ask");
        choose("Send");
        Assert.Equal("focusChanged:True onRequestSuccess:2001:3001 onRequestSuccessStatistic:2001:3001", told());
        _social.showRequestBox("2001", "Help!", "", "ask");
        choose("Cancel");
        Assert.Equal("focusChanged:True onRequestFail", told());

        _social.wallPost(new PostingItem("Dill's pond & more", "http://game/a.jpg?v=1.2"), "post_location", "2001");
        choose("Share");
        Assert.Equal("focusChanged:True postSuccess postSuccessStatistic", told());
        var post = Assert.Single(network.Posts);
        Assert.Equal(("2001", "https://games/pond/?ref=post_location&social_id=1001"), (post.To, post.Caption));
        Assert.StartsWith("http://story?img=http%3A%2F%2Fgame%2Fa.jpg&ref=post_location_1001&title=", post.Link);
        Assert.EndsWith("&desc=Dill%27s%20pond%20%26%20more", post.Link);
        _social.wallPost(new PostingItem("", null), "post_location");
        choose("Cancel");
        Assert.Equal("focusChanged:True postCanceled", told());
    }

    [Fact]
    public void A_page_that_knows_the_friends_itself()
    {
        open("YM");
        choose("Amalia");
        Assert.Equal(("1001", "Amalia", 1996, "コイン"), (
            _social.currentUserId, repository.socialUser!.firstName, repository.socialUser.year, repository.socialUser.exchangeRate.currency));
        checkFriends();

        // The network closes the first window for the second, and its one answer is for both.
        _social.showInviteBox();
        _social.showInviteBox();
        seconds(1);
        choose("Send");
        Assert.Equal("focusChanged:True focusChanged:True onRequestSuccess:2001:3001 onRequestSuccess:2001:3001", told());

        var item = new PostingItem("At the pond", "a.jpg");
        foreach (var (owner, choice, expected) in new[]
        {
            (null, "Share", "postSuccess postSuccessStatistic"), ("1001", "Cancel", "postCanceled"),
            ("2001", "Send", "postSuccess postSuccessStatistic"), ("2001", "Cancel", "postCanceled"),
        })
        {
            _social.wallPost(item, "post_location", owner);
            choose(choice);
            Assert.Equal("focusChanged:True " + expected, told());
        }
        Assert.Equal(("At the pond", "a.jpg"), (network.Posts.Single().Text, network.Posts.Single().Picture));
        Assert.Equal("2001", network.Requests[^1].To);
    }

    [Theory]
    [InlineData("FB", """{"status":"initiated","payment_id":"7","signed_request":"s"}""", "orderSuccess:7:s")]
    [InlineData("FB", """{"error_code":1383010}""", "orderCanceled")]
    [InlineData("FB", """{"error_code":1}""", "orderError")]
    [InlineData("FB", null, "orderError")]
    [InlineData("YM", """{"orderId":"7"}""", "orderSuccess:7:7")]
    [InlineData("YM", "[]", "orderCanceled")]
    [InlineData("YM", null, "orderCanceled")]
    public void Payments_end(string name, string? answer, string expected)
    {
        open(name);
        repository.setSocialUser(new SocialUser("1001") { isEligiblePromo = true });
        _page.payment = answer;
        _social.showOrderBox("coins_2", null);
        Assert.Equal("focusChanged:True " + expected, told());
        Assert.Equal(!expected.StartsWith("orderSuccess"), repository.socialUser!.isEligiblePromo);
        Assert.Equal(name == "FB" ? "http://game/m3api/billing/fb.info/coins_2/en" : "2", TextForm.of(_page.ordered![name == "FB" ? "product" : "skuId"]));
    }

    [Theory]
    [InlineData("YM", "YM", "300 コイン", "500 コイン")]
    [InlineData("FB", "FB", "コイン 4.99", "コイン 9.99")]
    [InlineData("VK", "VK", "コイン 4.99", "コイン 9.99")]
    [InlineData("fb", "DEV", "コイン 4.99", "コイン 9.99")]
    [InlineData(null, "DEV", "コイン 4.99", "コイン 9.99")]
    public void Each_network_has_its_prices(string? name, string expected, string price, string oldPrice)
    {
        open(name);
        var user = new SocialUser("1001");
        user.exchangeRate.setCurrency("コイン");
        repository.setSocialUser(user);
        var found = _social.getBillingItemPriceData(new BillingItem(data("""{"priceFb":499,"priceFbOld":999,"priceYm":300,"priceYmOld":500}""")));
        Assert.Equal((expected, price, oldPrice), (_social.network, found.priceText, found.oldPriceText));
        Assert.True(_social.isLoginedIn);
        Assert.Empty(_social.getAllFriendsInfo(10));
    }

    [Fact]
    public void Ids_lose_the_name_of_their_platform_and_get_it_back()
    {
        var client = new YahooMobageApi();
        Assert.Equal(["7", "a:b:7", "7", ""], new[] { "test:7", "a:b:7", "7", "" }.Select(client.getShortId));
        Assert.Equal(["test:7", "x:7", ""], new[] { "7", "x:7", "" }.Select(client.makeFullUserID));
    }

    void open(string? name)
    {
        var parameters = data("""
            {"appName":"pond","appId":"77","canvasUrl":"https://games/","storyUrl":"http://story","apiHost":"http://game/m3api/","lang":"en"}
            """);
        parameters["network"] = name;
        ApplicationConfig.getInstance().init(parameters);
        _social.configure(parameters, new Sprite());
        seconds(1);
    }

    /// <summary>Presses a button in the network's window.</summary>
    static void choose(string choice)
    {
        StandInWindow.Open!.Choose(choice);
        seconds(1);
    }

    static void seconds(double time)
    {
        for (; time > 0; time -= 0.1) Host.Step(0.1f);
    }

    void checkFriends()
    {
        Assert.Equal(["2001"], _social.getAppFriends());
        Assert.Equal(["3001"], _social.getNotAppFriendsInfo().ConvertAll(static friend => friend.userId));
        Assert.Equal(SocialNetworkStatus.CONNECTED, repository.fbStatus);
    }

    /// <summary>What the page's network has told, and is forgotten then.</summary>
    string told()
    {
        var events = string.Join(' ', _events);
        _events.Clear();
        return events;
    }
}
