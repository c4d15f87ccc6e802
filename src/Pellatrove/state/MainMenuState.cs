using pellatrove.domain;
using pellatrove.misc;
using pellatrove.ui.constructor;
using quorlin.display;
using quorlin.errors;
using Event = vantex.events.Event;
using StageDisplayState = vantex.display.StageDisplayState;

namespace pellatrove.state;

/// <summary>The main menu before a picture that fills the window.</summary>
public abstract class MainMenuState : GameState
{
    public const string STATE_NAME = MAIN_MENU;

    protected readonly DisplayObjectContainer _quorlinContainer = ApplicationLayers.getInstance().uiLayer;
    protected UIOrientation? _menu;
    protected Image? _back;

    public override string stateName => STATE_NAME;
    public override DisplayObjectContainer container => _quorlinContainer;

    /// <summary>Makes the menu and adds it to the screen.</summary>
    public virtual void initUI() => throw new AbstractMethodError();

    /// <summary>Makes the picture and adds it to the screen.</summary>
    public virtual void initBack() => throw new AbstractMethodError();

    public override void initialize()
    {
        base.initialize();
        initBack();
        initUI();
        resize();
    }

    public override void resize() => centerBack();

    public virtual void centerBack()
    {
        if (_back == null) return;

        var screen = Repository.getInstance();
        var texture = _back.texture!;
        _back.scaleX = _back.scaleY = Math.Max(screen.stageWidth / texture.width, screen.stageHeight / texture.height);
        _back.x = (screen.stageWidth - _back.width) * 0.5f;
        _back.y = (screen.stageHeight - _back.height) * 0.5f;
    }

    public override void stop()
    {
        base.stop();
        _menu?.removeFromParent(true);
        _back?.texture?.dispose();
        _back?.removeFromParent(true);
        (_menu, _back) = (null, null);
    }

    /// <summary>A game that fills the screen gives it back first.</summary>
    public override bool onEscapeButtonClicked()
    {
        var repository = Repository.getInstance();
        if (repository.isFullScreen) repository.dispatchEvent(new Event(StageDisplayState.NORMAL.ToString()));
        else if (repository.isMobile) NativeAppHelper.quitGame();
        return true;
    }
}
