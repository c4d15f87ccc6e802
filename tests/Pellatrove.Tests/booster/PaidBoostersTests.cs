/*
 * Uses one paid booster in a headless level while calls to the server go wrong, and checks that
 * each use adds its moves once and costs one piece. play() boots a player with OWNED pieces and
 * maps a controller that knows a single booster; use() sends the click. agree() lets the server
 * recover and compares its count with the game's, before and after a new start.
 */
using GameServer;
using injection;
using pellatrove.game.headless;
using pellatrove.net;
using pellatrove.net.methods;
using Xunit;

namespace pellatrove.booster;

/// <summary>Boosters of a level, and the server that counts them.</summary>
public sealed class PaidBoostersTests : ServerTestBase
{
    const string BOOSTER = "bonusMoves";
    /// <summary>
    /// With these numbers three uses take the moves from 5 to 10, 15 and 20 and leave one piece of
    /// four.
    /// </summary>
    const int OWNED = 4, MOVES = 5;

    BoosterController _boosters;

    /// <param name="waits">Another call waits for its answer, so that the server has to answer this one, too.</param>
    [Theory]
    [InlineData(Mishap.None, false)]
    [InlineData(Mishap.None, true)]
    [InlineData(Mishap.Error, true)]
    [InlineData(Mishap.OneTooFew, true)]
    [InlineData(Mishap.CutBefore, true)]
    [InlineData(Mishap.CutAfter, false)]
    [InlineData(Mishap.CutAfter, true)]
    [InlineData(Mishap.Silence, true)]
    public void Each_use_acts_once_and_is_paid_once(Mishap mishap, bool waits)
    {
        using var level = play();
        server.Upset(null, mishap);
        // Sent after the server is upset and before the booster's call, so the two are under way
        // together.
        if (waits) connector.call(Methods.makeGameConfig());
        for (var uses = 1; uses < OWNED; uses++)
        {
            use();
            // The next click has to wait until the handler of this one is done.
            until(() => !_boosters.isHandler());
            Assert.Equal($"{MOVES + uses * MOVES} {uses}", level.counts($"has_moves {BOOSTER}"));
        }
        agree(left: 1);
    }

    [Fact]
    public void A_use_counts_also_when_the_level_was_left_before_the_answer()
    {
        var level = play();
        // Fetched while the level is there, because the test reads it after the level is disposed.
        var counter = level.level.counter;
        connector.call(Methods.makeGameConfig());
        use();
        _boosters.useCancel();
        level.Dispose();
        agree(left: OWNED - 1);
        // The answer comes too late to add moves, so the counter still shows 5 and no use, though
        // the piece is paid: 3 of 4 are left.
        Assert.Equal((MOVES, 0), (counter.getValue("has_moves"), counter.getValue(BOOSTER)));
    }

    PlayedLevel play()
    {
        boot();
        known.Boosters[BOOSTER] = OWNED;
        // The first boot makes the player known to the server; the second lets the game read the
        // four pieces set there.
        boot();
        var level = new PlayedLevel("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR", $"{MOVES}, red 9", rules: new Rules());
        _boosters = level.level.get<BoosterController>();
        return level;
    }

    void use() => _boosters.boosterClickHandler(new BoosterEvent(BoosterEvent.BOOSTER, BOOSTER));

    void agree(int left)
    {
        server.Recover();
        // Calls that were lost need time to be sent again before the counts can be compared.
        seconds(30);
        Assert.Equal((left, left), (known.Boosters.Integer(BOOSTER), repository.user.boosters.getCount(BOOSTER)));
        // A new start shows that no use is left over to be charged later.
        boot();
        Assert.Equal((left, left), (known.Boosters.Integer(BOOSTER), repository.user.boosters.getCount(BOOSTER)));
    }

    sealed class Rules : HeadlessConfiguration
    {
        public override void configureMatch3LogicClasses(IInjector gameInjector)
        {
            // The base goes first, and the mappings needed by the booster are added to its own.
            base.configureMatch3LogicClasses(gameInjector);
            gameInjector.MapValue(new DataSources());
            gameInjector.MapOne<BoosterController, Boosters>();
        }
    }

    sealed class Boosters : BoosterController
    {
        public override void initBoosters() => register(BOOSTER, new Moves());
    }

    sealed class Moves : BonusMovesHandler
    {
        /// <summary>
        /// Fixes the moves of a use, so the expected sums don't depend on the settings of the game.
        /// </summary>
        protected override int moves => MOVES;
    }
}
