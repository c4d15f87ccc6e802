using dorrel.console;
using pellatrove;
using pellatrove.localProgress;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.social.fb;
using pellatrove.state;
using pellatrove.tutorial.steps;
using pellatrove.windows.appRateDialog;
using pellatrove.windows.prefailDialog;
using Platform;
using pollywink;
using quorlin.display;
using quorlin.platform;

namespace Pollywink.Tests;

/// <summary>Keeps what a test has shown and chosen from all others.</summary>
/// <remarks>A test that fails in its constructor is never disposed of, so the next one clears up, too.</remarks>
static class CleanUp
{
    /// <summary>Starts the host for a test.</summary>
    public static void start(HostMode mode = HostMode.Headless, int width = 850, int height = 640)
    {
        forgetAll();
        FieldBuilder.newSeed = new Random(917).Next;
        Host.Start(mode, width, height);
    }

    public static void forgetAll()
    {
        // Whoever ends a game asks for its scene.
        Scenes.Define(Splash.GAME_SCENE, static () => { });
        NativeAppHelper.restartGame();
        Host.Reset();

        LocationManager.parseLocations(null);
        ApplicationConfig.given.Clear();
        (StartOptions.application, StartOptions.level, StartOptions.seed) = (StartOptions.THIS_GAME, null, GameStateData.NO_SEED);
        UserRepository.unregisterAllUsers();
        LevelPrefailDialog.setAvailableFreeMoves(1, true);
        AppRateDialog.isShownedThisSession = TutorialMapDialogConstructor.tutorialStarted = false;

        EnterFrameHelper.sendsHover = false;

        // Others look into the host's log.
        Cc.file = null;
        LocalDataProcessor.enabled = false;
    }
}
