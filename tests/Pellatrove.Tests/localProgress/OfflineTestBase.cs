using System.IO;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.domain.singleton;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using Platform;

namespace pellatrove.localProgress;

/// <summary>A game without a server that can be closed, killed and started again. Only the disk remembers.</summary>
public abstract class OfflineTestBase : PlayerTestBase
{
    protected const string SETTINGS = """
        {"response":{"restoreDelaySec":1800,"firstLevelsWithUnlimitedLife":10,
         "billingItems":[{"id":1,"name":"b_wand_3","priceCoins":15,"rewards":"[{\"name\":\"wand\",\"count\":3}]"},
          {"id":2,"name":"coins_2","priceFb":499,"priceFbOld":999,"rewards":"[{\"name\":\"coins\",\"count\":550}]"},
          {"id":3,"name":"lives_video_1","rewards":"[{\"name\":\"Life\",\"count\":1}]"},
          {"id":4,"name":"bonusMoves_lot1","priceCoins":9,"rewards":"[{\"name\":\"bonusMoves\",\"count\":1,\"movesCount\":5}]"},
          {"id":6,"name":"chest","rewards":"[{\"name\":\"coins\",\"count\":100},{\"name\":\"paw\",\"count\":1}]"},
          {"id":5,"name":"l_restoreLife_1","priceCoins":12,"rewards":"[{\"name\":\"restoreLife\",\"count\":1}]"}],
         "locations":[
          {"location":1,"levelBegin":1,"levelEnd":10,"exist":true,"bonusLocation":1001},
          {"location":2,"levelBegin":11,"levelEnd":20,"exist":true},
          {"location":1001,"levelBegin":10001,"levelEnd":10002,"exist":true,"isBonus":true,"needStars":20,
           "rewards":"[{\"name\":\"coins\",\"count\":50}]"}]}}
        """;

    /// <summary>Seven coins a day, and a chest at the next level every other day.</summary>
    protected const string GIFTS = """
        {"response":{"bonuses":[{"day":1,"item":"coins","count":7}],"comeback":[{"days":4,"item":"b_wand_3"}],
         "cats":[{"location":1,"item":"wand","count":1}],
         "event":{"type":"RegularChest","from":2,"days":1,"pause":1,"chests":[{"ahead":1,"stage":1,"item":"chest"}]}}}
        """;

    protected const string NEW_PLAYER = """
        {"response":{"currency":{"coins":20},"lives":{"lives":5,"maxLives":5,"livesRestored":0},"boosters":{"wand":3},
         "levels":[{"level":1,"scores":0,"star":0,"completed":0,"attempts":0}],"locations":[{"location":1,"opened":true}]}}
        """;

    protected OfflineTestBase()
    {
        foreach (var (name, answer) in new[] { ("config.game", SETTINGS), ("user.template", NEW_PLAYER) })
            ship(name, answer);
        LocalDataProcessor.enabled = true;
        LocalDataHelper.mode = "dev";
        start();
    }

    protected static LocalUserDataProcessor store => LocalUserDataProcessor.getInstance();

    public override void Dispose()
    {
        LocalDataProcessor.enabled = false;
        LocalDataHelper.mode = "";
        base.Dispose();
    }

    /// <summary>An answer of the server that comes with the program.</summary>
    protected void ship(string name, string answer) =>
        shipped.Add($"Dynamic/commands/{name}.json", LocalDataProcessor.calcKey(answer) + answer);

    /// <summary>What is not on the disk is lost, as when the program was killed.</summary>
    protected static void start()
    {
        SingletonManager.getInstance().destroyAllSingletons();
        connect();
        ApplicationConfig.getInstance().init(new ValueMap { ["mobile"] = true });
        repository.isMobile = true;
        repository.setGameConfig(ask(Methods.makeGameConfig()).part("response")!);
        repository.setUser(ask(Methods.makeUserGet()).part("response")!);
    }

    protected static void closeAndStart()
    {
        store.flush();
        start();
    }

    protected static ValueMap ask(Method method)
    {
        ValueMap? answer = null;
        ApiConnector.getInstance().call(method, given => answer = given);
        for (var frame = 0; frame < 3; frame++) Host.Step();
        return answer ?? throw new TimeoutException(method.method);
    }

    protected static ValueMap play(int level, bool won, int stars = 1, int scores = 100)
    {
        ask(new MethodLevelBegin(level, 0, addLevel: false, sendLevel: false));
        var result = ask(Methods.makeLevelEnd(level, scores, stars, won, 0)).part("response")!;
        repository.user.updateData(result);
        if (result.part("openedLv") is { } next) repository.user.addLevel(next);
        return result;
    }

    protected static string file(string name) => Path.Combine(LocalDataHelper.PATH, "commands", name);
}
