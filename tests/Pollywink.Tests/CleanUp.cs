using dorrel.console;
using pellatrove.assets;
using pellatrove.graphics;
using pellatrove.graphics.pools;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.windows.appRateDialog;
using Platform;
using quorlin;

namespace Pollywink.Tests;

/// <summary>Leaves nothing of what was shown to the next test.</summary>
static class CleanUp
{
    public static void afterLevel()
    {
        // First, because what is still shown goes back to the pools.
        Quorlin.current?.dispose();
        AssetManager.reset();
        EffectsPool.reset();
        ScoreTextPool.reset();
        ArmaturePool.reset();
    }

    public static void afterGame()
    {
        Quorlin.current?.dispose();
        NativeAppHelper.restartGame();
        Host.Reset();

        // Others look into the host's log.
        Cc.file = null;
        LocalDataProcessor.enabled = false;

        AppRateDialog.isShownedThisSession = false;
    }
}
