using System.Text;
using System.Text.Json.Nodes;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using pellatrove.net.methods;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using quorlin.utils;
using Xunit;

namespace pellatrove.net;

/// <summary>Calls of other games: those in a browser have no copy of the player, and learn from the server that they are old.</summary>
public sealed class WebGameTests : PlayerTestBase
{
    readonly MemoryWeb _web = new();
    readonly Dialogs _dialogs = new();

    public WebGameTests()
    {
        Host.Web = _web;
        new Node("services").Add<RoutineScheduler>();
        repository.dialogManager = _dialogs;
        connector.updateMode(ApiConnector.ONLINE);
        connector.lockModeChange(1000);
        connector.configure("t1", "http://game/m3api/", supportTurbo: false);
    }

    static ApiConnector connector => ApiConnector.getInstance();

    string lastBody => Encoding.UTF8.GetString(_web.Asked[^1].Body!);

    [Fact]
    public void The_player_can_have_a_batch_sent_again()
    {
        List<string> answers = [];
        connector.call(Methods.makeLotteryConfig(), answer => answers.Add(answer.response()!.text("a")!));
        connector.call(Methods.makeLotterySpin("gold"), answer => answers.Add(answer.response()!.text("a")!));
        run();
        Assert.Empty(answers);
        Assert.Contains("fl_ver", lastBody);

        _web.Answer = static (_, _) => new MemoryWebCall { Text = """{"response":[{"response":{"a":1}},{"response":{"a":2}}]}""" };
        _dialogs.failed!.method.getOnRetryAction()!(_dialogs.failed);
        run();
        Assert.Equal(["1", "2"], answers);
        Assert.Equal(["http://game/m3api/api/commands?commands=config.lottery,lottery.spin&token=t1"], _web.Asked.Select(static asked => asked.Url).Distinct());
    }

    [Fact]
    public void Requests_can_be_JSON()
    {
        connector.configure("t1", "http://game/m3api/", supportTurbo: false, jsonRequest: true, networkPrefix: "FB/");
        connector.call(Methods.setOffer("chest", 2, 0, 0).disableVersionCheck());
        run();
        Assert.Equal("http://game/m3api/api/FB/user.setOffer", _web.Asked[^1].Url);
        Assert.Equal("""{"time":1798632000000, "offerType":"chest", "offerStage":2}""", lastBody);
    }

    [Fact]
    public void One_part_of_the_server_can_be_asked()
    {
        var batch = new MethodCommands([new MethodQueueNode(new Placed("db2"), null)]);
        var request = connector.requestFactory.createRequest(batch);
        batch.correctEditorRequestData(request);
        Assert.Equal("http://game/db2/m3api/api/commands?commands=placed&token=t1", request.url);

        var signed = data("""{"b":7,"a":true}""");
        batch.addSignaruteToDictionary(signed);
        Assert.Equal(SignatureUtil.make(true, 7), signed["sig"]);
    }

    /// <summary>Servers know calls by these names and fields. This game makes none of them.</summary>
    [Fact]
    public void Calls_are_as_servers_expect_them()
    {
        List<string> friends = ["5", "6"];
        foreach (var (name, fields, call) in new (string, string, Method)[]
        {
            ("token.extend", """{}""", Methods.makeTokenExtend()),
            ("user.setSoundSettings", """{"sound":true, "music":false}""", Methods.setSoundSettings(true, false)),
            ("user.getCustomParams", """{"params_list":["lives"]}""", new MethodUserGetCustomParams([CustomParamsNames.LIVES])),
            ("status.offerGet", """{"network":"FB"}""", Methods.makeStatusGet("FB")),
            ("status.offerInfo", """{"network":"FB"}""", Methods.makeStatusOffer("FB")),
            ("location.requirements", """{"network":"FB", "location":3}""", Methods.makeLocationRequirements("FB", 3)),
            ("location.open", """{"location":3}""", Methods.makeLocationOpen(3)),
            ("location.buy", """{"location":3}""", Methods.makeLocationBuy(3)),
            ("location.coinsInfo", """{"location":3}""", Methods.makeLocationCoinsInfo(3)),
            ("location.takeCoins", """{"location":3}""", Methods.makeCoinsFromLocation(3)),
            ("friends.getForInvite", """{"network":"FB", "friends":"5,6"}""", Methods.makeFriendsForInvite("FB", friends)),
            ("friends.getForLifeRequest", """{"network":"FB", "friends":"5,6"}""", Methods.makeFriendsForLifeRequest("FB", friends)),
            ("friends.getForLocationOpening", """{"network":"FB", "friends":"5,6"}""", Methods.makeFriendsForLocationOpening("FB", friends)),
            ("friends.location", """{"network":"FB", "friend":"5"}""", Methods.makeFriendsLocation("FB", "5")),
            ("friends.collectCoins", """{"network":"FB", "friend":"5"}""", Methods.makeCoinsFromFriendLocation("FB", "5")),
            ("billing.buyActionItem", """{"item":"wand", "price":9, "place":"map", "goal":0.5, "level":4, "attempt":2}""", new MethodBillingBuyActionItem("wand", 9, "map", 0.5f, 4, 2)),
            ("shop.buyOffer", """{"offerId":8}""", new MethodShopBuyOffer(8)),
            ("questTask.claimReward", """{"taskId":2}""", Methods.makeClaimTaskReward(2)),
            ("quest.completeSocial", """{"name":"post"}""", new MethodQuestCompleteSocial("post")),
            ("quest.getSocialInfo", """{}""", new MethodQuestSocialInfo()),
            ("quest.takeSocial", """{"network":"FB"}""", new MethodQuestTakeSocial("FB")),
            ("lottery.spin", """{"lottery":"gold"}""", Methods.makeLotterySpin("gold")),
            ("news.get", """{"network":"FB", "newsId":1}""", Methods.makeNewsGet("FB", 1)),
        })
        {
            var sent = new ValueMap();
            call.addParamsIntoDictionary(sent);
            Assert.Equal(name, call.method);
            Assert.True(JsonNode.DeepEquals(JsonNode.Parse(fields), JsonNode.Parse(JsonExtension.toJson(sent)!)), JsonExtension.toJson(sent));
        }
    }

    static void run()
    {
        for (var frame = 0; frame < 100; frame++) Host.Step();
    }

    sealed class Placed : Method
    {
        public Placed(string host) : base("placed") => _host = host;
    }

    sealed class Dialogs : TestDialogs
    {
        public MethodQueueNode? failed;

        public override void createWindow(string name, DialogWindowParams? param = null, bool top = false) =>
            failed = (param as ConnectDialogParams)?.methodQueueNode;
    }
}
