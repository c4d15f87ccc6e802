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
    static readonly Key[] CONTROLS = [Key.LeftControl, Key.RightControl], SHIFTS = [Key.LeftShift, Key.RightShift];
    static readonly Key[] MODIFIERS = [.. CONTROLS, .. SHIFTS];

    readonly HashSet<Key> _held = [];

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

        var screen = (Surface.Width, Surface.Height, Host.FullScreen);
        if ((_lastScreenWidth, _lastScreenHeight, _wasFullScreen) != screen)
        {
            (_lastScreenWidth, _lastScreenHeight, _wasFullScreen) = screen;
            resizeApp();
        }
        if (_enableKeys) passKeysOn();
    }

    void passKeysOn()
    {
        if (Keys.WentDown(Key.Escape)) MobileButtonHelper.escapeButtonClicked();
        foreach (var key in MODIFIERS)
        {
            if (Keys.WentDown(key) && _held.Add(key)) send(KeyboardEvent.KEY_DOWN);
            if (Keys.WentUp(key) && _held.Remove(key)) send(KeyboardEvent.KEY_UP);
        }
    }

    /// <summary>Names all modifiers that are held now.</summary>
    void send(string type) => Quorlin.current?.stage.dispatchEvent(new KeyboardEvent(
        type, ctrlKey: _held.Overlaps(CONTROLS), shiftKey: _held.Overlaps(SHIFTS)));

    void onPause(bool paused)
    {
        if (!paused) Repository.getInstance().socialAcivateApp();
        if (paused == _gamePaused) return;

        if (paused) flashStage?.dispatchEvent(new vantex.events.Event(vantex.events.Event.DEACTIVATE));
        onApplicationPause(paused);
        _gamePaused = paused;
    }
}
