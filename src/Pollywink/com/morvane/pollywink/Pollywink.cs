using pellatrove;
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.social;
using pellatrove.state;
using pollywink;
using pollywink.configurations;
using pollywink.location;
using pollywink.preloader;
using pollywink.state;

namespace com.morvane.pollywink;

/// <summary>This game's application. The preloader finds it by its full name.</summary>
public class Pollywink : AppBase
{
    public Pollywink(ValueMap parameters) : base(parameters) => PlatformInfo.game = "POLLYWINK";

    public override void setupEmbedManager() => PollywinkEmbedManagerNative.getInstance();

    public override Type configuratorClass() => typeof(PollywinkConfiguration);

    public override List<Type> getGameStates() =>
    [
        typeof(PollywinkMainMenuState), typeof(PollywinkMapState), typeof(PollywinkLevelState), typeof(TreeState),
    ];

    public override List<Type> getTutorialStates() => [typeof(PollywinkTutorialLevelState), typeof(TutorialTreeState)];

    /// <summary>Whoever is known to the network goes straight to where he was.</summary>
    public override void startStateInternal()
    {
        var repository = Repository.getInstance();
        if (StartOptions.level is { } level)
        {
            repository.selectedLevel = LevelName.of(level);
            _stateManager.manualStateRequest(GameState.LEVEL_STATE, new GameStateData { addLevel = true, replaySeed = StartOptions.seed });
        }
        else if (repository.isMobile && !SocialApi.getInstance().isLoginedIn)
            _stateManager.manualStateRequest(GameState.MAIN_MENU, new GameStateData());
        else
            Journey.goOn();
    }
}
