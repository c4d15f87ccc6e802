using System.IO;
using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.misc;
using Platform;
using quenby.state;

namespace pollywink.sibling;

/// <summary>Runs the sibling game's screens with this game's levels. Developers choose it instead of this game.</summary>
/// <remarks>No class beside it is public: this game looks at all public ones when it starts, and has no use for these.</remarks>
class SiblingGame : com.morvane.pollywink.Pollywink
{
    public SiblingGame(ValueMap parameters) : base(parameters) => PlatformInfo.game = "QUENBY";

    /// <summary>The players of the two games know nothing of each other.</summary>
    public static int run(string[] args)
    {
        Host.Program = "Pollywink-sibling";
        return Host.Run("Quenby", args, begin);
    }

    /// <summary>From now on the sibling's application starts, and finds its own files before this game's.</summary>
    public static void choose()
    {
        StartOptions.application = typeof(SiblingGame).FullName!;
        var folder = AppContext.BaseDirectory;
        Host.Shipped = new ShippedFiles(Path.Combine(folder, "Assets"), Path.Combine(folder, "Sibling"));
    }

    static void begin()
    {
        choose();
        Injector.Expect(typeof(QuenbyMapState).Assembly);
        Program.begin();
    }

    public override Type configuratorClass() => typeof(SiblingConfiguration);

    public override List<Type> getGameStates() =>
        [typeof(SiblingMainMenuState), typeof(QuenbyMapState), typeof(QuenbyGrannyState), typeof(state.PollywinkLevelState)];

    public override List<Type> getTutorialStates() => [typeof(state.PollywinkTutorialLevelState)];

    public override void startStateInternal()
    {
        if (StartOptions.level != null) base.startStateInternal();
        else goOn();
    }

    /// <summary>Newcomers see the opening comic, all others the map.</summary>
    public static void goOn()
    {
        var repository = Repository.getInstance();
        if (repository.user.findLastLevel() == 1) repository.stateManager.manualStateRequest(QuenbyGrannyState.STATE_NAME);
        else QuenbyMapState.openNextMap();
    }
}
