using injection;
using pellatrove.booster;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game.headless;
using Xunit;

namespace pellatrove.game.controllers;

public sealed class StartBoostersControllerTests : IDisposable
{
    const string BOARD = "BPYGR RYPYR RBBPB GYRBG RGGRR";

    readonly Boosters _boosters = new();

    public void Dispose() => Repository.getInstance().selectedStartBoosters = [];

    /// <summary>The board after the boosters came, before the first move.</summary>
    [Theory]
    [InlineData("makeSuper 1", "BPYGR RYPYR RBsPB GYRBG RGGRR")]
    [InlineData("makeSuper 2", BOARD)]
    [InlineData("makeSuper 1, makeIceCream 1", "BPYGR RYPYR RBsPB GYRBG RGiRR")]
    [InlineData("makeSuper 1 0:0", "sPYGR RYPYR RBBPB GYRBG RGGRR")]
    [InlineData("explodeSquare 2 0:0 4:0", ".PYG. RYPYR RBBPB GYRBG RGGRR")]
    // The goal wants red stones.
    [InlineData("explodeSquare 3", ".PY.. BYPGR RBBYB GYRPG RGGBR")]
    public void boostersComeBeforeTheFirstMove(string offer, string expected)
    {
        using var played = play(offer);
        Assert.Equal(expected, played.rows);
    }

    [Fact]
    public void thePlayerPaysWithTheNextMove()
    {
        using var played = play("makeSuper 1", firstMove: 1);
        Assert.Equal(BOARD, played.rows);
        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal("BP... RYYGR RBsYR GYBPB RGGBG", played.rows);
        Assert.Equal(0, _boosters.used);
        played.swap("2,2", Direction.BOTTOM);
        Assert.Equal(1, _boosters.used);
    }

    PlayedLevel play(string offer, int firstMove = 0)
    {
        var boosters = new StartBoosterDataSource { firstMove = firstMove };
        foreach (var words in offer.Split(", ").Select(text => text.Split(' ')))
        {
            Repository.getInstance().selectedStartBoosters[words[0]] = true;
            boosters.addData(new()
            {
                type = words[0],
                count = int.Parse(words[1]),
                spawnArea = [.. words[2..].Select(place => new data.Position(place[0] - '0', place[2] - '0'))],
            });
        }
        return new PlayedLevel(BOARD.Replace(' ', '\n'), "9, red 9", level => level.boosters = boosters, new Rules(_boosters));
    }

    class Rules(Boosters boosters) : HeadlessConfiguration
    {
        public override void configureMatch3LogicClasses(IInjector gameInjector)
        {
            base.configureMatch3LogicClasses(gameInjector);
            gameInjector.MapValue<BoosterController>(boosters);
        }
    }

    class Boosters : BoosterController
    {
        public int used;

        public override void useStartBoosters() => used++;
    }
}
