using injection;
using pellatrove.domain;
using pellatrove.game.fuuu;
using pellatrove.game.requirements;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.prefailDialog;
using Platform;
using Pollywink.Tests.state;
using quorlin.display;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>Who has run out of moves gets the offers that are meant for him.</summary>
public class OffersOfMovesTests
{
    [Fact]
    public void Each_kind_of_player_has_offers_of_his_own()
    {
        using var game = new StartedGame(opensDialogs: true);
        Repository.getInstance().setGameConfig(new ValueMap
        {
            ["movesActionName"] = "first_moves", ["movesActionCoinCondition"] = 50.0, ["movesActionCoinAdd"] = 10.0,
            ["movesActionMinPrice"] = 20.0, ["locations"] = StartedGame.locations,
            ["billingItems"] = new List<object?>
            {
                lot(1, "bonusMoves_lot1"), lot(2, "first_moves"), lot(3, "bonusMoves_lot2_profile2", "wand"),
                lot(4, "bonusMoves_lot2_profile2_paw", "paw"), lot(5, "bonusMoves_lot2_profilewhale", "paw"),
                lot(6, "bonusMoves_lot2_noaction_profile3", "paw"), lot(7, "bonusMoves_lot2_profile4_ask"),
            },
        });
        var player = (ValueMap)LocalDataProcessor.forceGetResponse("user.template", embed: true)!["response"]!;
        player["availableFirstPayMoves"] = true;
        Repository.getInstance().setUser(player);
        game.play(1);

        // The wand is there already, so it is the paw that is missing.
        Assert.Equal(["bonusMoves_lot1 9", "bonusMoves_lot2_profile2_paw 9"], offersFor(game, profile: 212, coins: 10));
        Assert.Equal(["bonusMoves_lot1 9", "bonusMoves_lot2_profilewhale 9"], offersFor(game, profile: 222, coins: 10));

        // The first offer costs a little more than there are coins, if there are some.
        Assert.Equal(["first_moves 50", "bonusMoves_lot2_noaction_profile3 9"], offersFor(game, profile: 31, coins: 35));
        Assert.Equal(["first_moves 9", "bonusMoves_lot2_noaction_profile3 9"], offersFor(game, profile: 31, coins: 5));
        Assert.Equal(["bonusMoves_lot1 9"], offersFor(game, profile: 31, coins: 50));

        // A friend can be asked once a level.
        Assert.Equal(["bonusMoves_lot1 9", "bonusMoves_lot2_profile4_ask 9"], offersFor(game, profile: 42, coins: 50));
        LevelPrefailDialog.setAvailableFreeMoves(1, false);
        Assert.Equal(["bonusMoves_lot1 9"], offersFor(game, profile: 42, coins: 50));
        Assert.Empty(Host.Faults);
    }

    [Theory]
    [InlineData("mark 3, ice 2", "3, 2")]
    [InlineData("ice 3, boss_fight 35", "35%")]
    public void Who_was_near_the_goals_sees_what_is_missing(string missing, string shown)
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        var dialog = open(game);
        dialog.setFuuu(true, [.. missing.Split(", ").Select(static goal => goal.Split(' '))
            .Select(static goal => new FuuuLeftData(new LevelRequirement(new ValueMap { ["type"] = goal[0] }), int.Parse(goal[1])))]);
        var goals = dialog.withAllInside().OfType<AnimatedRequirementCount>().ToList();
        Assert.Equal(shown, string.Join(", ", goals.Select(static goal => goal.getTextField("tfCount")!.text)));
        Assert.Empty(Host.Faults);
    }

    static List<string> offersFor(StartedGame game, int profile, int coins)
    {
        var user = Repository.getInstance().user;
        user.updateProfileType(profile);
        user.currency.coins = coins;
        foreach (var (booster, count) in new[] { ("wand", 1), ("paw", 0) }) user.boosters.setCount(booster, count);
        var dialog = open(game);
        List<string> offers =
        [
            .. from side in new[] { "left", "center", "right" }
               let place = (DisplayObjectContainer)dialog.getElement("PopupCanvas.ContainerMovesBlocks_" + side)!
               where place.numChildren > 0
               let offer = ((ItemBonusMoves)place.getChildAt(0)).billingItem
               select $"{offer.nameItem} {offer.price}",
        ];
        dialog.close();
        game.step(30);
        return offers;
    }

    static LevelPrefailDialog open(StartedGame game)
    {
        var level = game.level;
        game.windows.createWindow(DialogList.GAME_LOSE, new LevelPrefailWindowParams(
            level, level.getCounter(), [], level.dataSources.starsData, level.injector!.Get<FuuuChecker>(), null));
        return (LevelPrefailDialog)game.windows.currentWindow()!;
    }

    static ValueMap lot(int id, string name, string booster = "bonusMoves") => new()
    {
        ["id"] = (double)id, ["name"] = name, ["priceCoins"] = 9.0, ["rewards"] = $$"""[{"name":"{{booster}}","count":1}]""",
    };
}
