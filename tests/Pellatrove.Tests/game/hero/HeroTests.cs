using pellatrove.game.hero.antagonist;
using pellatrove.game.hero.protagonist;
using pellatrove.graphics.hero;
using quorlin.display;
using Xunit;

namespace pellatrove.game.hero;

public class HeroTests
{
    const string IDLE = "characterPassiveIdle";

    /// <param name="requests">A state that is asked for, or "end" when the animation ends.</param>
    /// <param name="played">The animations, of which an endless one ends in three dots.</param>
    [Theory]
    // What is less important waits or is dropped, until the state has ended.
    [InlineData(false, "PREPARE_SPAWN_BONUS LAST_5_MOVES SUCCESSFUL_MOVE", $"{IDLE}... prepareSpawnBooster")]
    [InlineData(false, "SUCCESSFUL_MOVE COLLECT_ITEM end COLLECT_ITEM_FINISH end",
        $"{IDLE}... successfulMove collectingItem collectingItemIdle... collectingItemFinished {IDLE}...")]
    [InlineData(false, "COLLECT_ITEM LAST_5_MOVES COLLECT_ITEM_FINISH end", $"{IDLE}... collectingItem collectingItemFinished last5Moves")]
    // Only some states may follow, and only those that he has.
    [InlineData(false, "SPAWN_BONUS PLAYER_LOSE", $"{IDLE}...")]
    [InlineData(false, "LAST_5_MOVES_ACION_TO_WIN end IDLE", $"{IDLE}... last5MovesLastActionToWin")]
    // The opponent looks different from stage to stage.
    [InlineData(true, "CHANGE_STAGE_12 end PREPARE_SPAWN_BLOCKER end SPAWN_BLOCKER CHANGE_STAGE_23 end end",
        $"{IDLE}STG1... changeSTG12 {IDLE}STG2... prepareSpawnBlockerSTG2 characterBlockerIdleSTG2... spawnBlockerSTG2 changeSTG23 {IDLE}STG3...")]
    [InlineData(true, "LAST_5_MOVES PLAYER_LOSE", $"{IDLE}STG1... last5MovesSTG1 playerLoserSTG1")]
    public void Characters_do_one_thing_after_the_other(bool isOpponent, string requests, string played)
    {
        var view = new View();
        Hero hero = isOpponent ? new AntagonistHero(view) : new ProtagonistHero(view);
        foreach (var request in requests.Split(' '))
            if (request == "end") view.playStateAnimation_completeHandle();
            else hero.transitionToState((StateDescription)typeof(HeroState).GetField(request)!.GetValue(null)!);
        Assert.Equal(played, string.Join(' ', view.played));
    }

    [Fact]
    public void A_state_looks_different_from_stage_to_stage()
    {
        var view = new View();
        view.playStateAnimationByStateObject(HeroState.IDLE, HeroState.STG2);
        view.playStateAnimationByStateObject(HeroState.SPAWN_BLOCKER, HeroState.STG3);
        Assert.Equal([$"{IDLE}STG2...", "spawnBlockerSTG3"], view.played);
    }

    [Theory]
    [InlineData(UIHero.PROTAGONIST_CLASS, "stone_container poster_container")]
    [InlineData(UIHero.ANTAGONIST_CLASS, "container")]
    public void The_hero_can_hold_a_poster_too(string name, string places)
    {
        var view = new View(name);
        view.getStoneContainer();
        view.getPosterContainer();
        Assert.Equal(places, string.Join(' ', view.asked));
    }

    sealed class View : CharacterAnimationView
    {
        public readonly List<string> asked = [];

        public View(string name = "") => _heroClassName = name;

        public override Sprite? getBoneSlot(string name)
        {
            asked.Add(name);
            return null;
        }

        public readonly List<string> played = [];

        public override void playStateAnimation(string behavourName, bool doRepeat = true, Action? onCompletedCallback = null)
        {
            played.Add(doRepeat ? behavourName + "..." : behavourName);
            base.playStateAnimation(behavourName, doRepeat, onCompletedCallback);
        }
    }
}
