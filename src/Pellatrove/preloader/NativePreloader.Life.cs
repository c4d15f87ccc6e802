using dorrel.console;
using pellatrove.domain;
using pellatrove.misc;
using Platform;
using quorlin;
using quorlin.events;

namespace pellatrove.preloader;

// What the host calls.
public partial class NativePreloader
{
    static readonly Key[] MODIFIERS = [Key.LeftControl, Key.RightControl, Key.LeftShift, Key.RightShift];

    public override void Woken()
    {
        App.Paused += onPause;
        App.Quitting += onExit;
        NativeAppHelper.configureUncaughtErrors();
        Repository.getInstance().socialAcivateApp();
    }

    public override void Begun()
    {
        Cc.visible = false;
        NativeAppHelper.configureUncaughtErrors();
        startPreloder();
    }

    public override void Dropped()
    {
        App.Paused -= onPause;
        App.Quitting -= onExit;
    }

    public override void EachFrame()
    {
        if (!_started || Quorlin.current == null) return;

        if ((_lastScreenWidth, _lastScreenHeight) != (Surface.Width, Surface.Height))
        {
            (_lastScreenWidth, _lastScreenHeight) = (Surface.Width, Surface.Height);
            resizeApp();
        }
        if (_enableKeys) passKeysOn();
    }

    void passKeysOn()
    {
        if (Keys.WentDown(Key.Escape)) MobileButtonHelper.escapeButtonClicked();
        if (Keys.WentDown(Key.LeftControl) || Keys.WentDown(Key.RightControl)) send(KeyboardEvent.KEY_DOWN, ctrl: true);
        if (Keys.WentDown(Key.LeftShift) || Keys.WentDown(Key.RightShift)) send(KeyboardEvent.KEY_DOWN, shift: true);
        foreach (var key in MODIFIERS)
        {
            if (!Keys.WentUp(key)) continue;
            send(KeyboardEvent.KEY_UP);
            break;
        }
    }

    static void send(string type, bool ctrl = false, bool shift = false) =>
        Quorlin.current?.stage.dispatchEvent(new KeyboardEvent(type, ctrlKey: ctrl, shiftKey: shift));

    void onPause(bool paused)
    {
        if (!paused) Repository.getInstance().socialAcivateApp();
        if (paused == _gamePaused) return;

        onApplicationPause(paused);
        _gamePaused = paused;
    }
}
