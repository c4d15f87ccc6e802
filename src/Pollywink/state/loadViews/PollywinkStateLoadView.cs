using System;
using pellatrove;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.state;
using pellatrove.state.loadViews;
using quorlin.display;

namespace pollywink.state.loadViews;

/// <summary>A picture that fills the window while a screen loads.</summary>
[NotBuiltYet]
public class PollywinkStateLoadView : ILoadView
{
    const string PICTURE = "misc/state_loader_back.jpg";

    protected readonly DisplayObjectContainer loaderContainer = ApplicationLayers.getInstance().stateLoaderLayer;
    protected Image? back;
    protected GameState state;
    protected StateManager stateManager;

    public virtual StateManager manager { set => stateManager = value; }
    public virtual bool progressVisible { set { } }

    public virtual void initialize()
    {
        if (AssetManager.getTexture(PICTURE) is { } picture) loaderContainer.addChild(back = new Image(picture));
        resize();
    }

    public virtual void setStates(GameState? oldState, GameState newState) => state = newState;

    public virtual void updateProgress(int value) { }

    public virtual bool checkNeedHelp(GameState state) => state.stateName is GameState.LEVEL_STATE or GameState.TUTORIAL_LEVEL;

    public virtual void resize()
    {
        if (back?.texture is not { } picture) return;

        var screen = Repository.getInstance();
        var scale = Math.Max(screen.stageWidth / picture.width, screen.stageHeight / picture.height);
        back.scaleX = back.scaleY = scale;
        (back.x, back.y) = ((screen.stageWidth - picture.width * scale) / 2, (screen.stageHeight - picture.height * scale) / 2);
    }

    public virtual void startView(Action? onComplete) => onComplete?.Invoke();
    public virtual void preStateView(Action? onComplete) => onComplete?.Invoke();

    public virtual void endView(Action? onComplete)
    {
        back?.removeFromParent(true);
        back = null;
        onComplete?.Invoke();
    }

    public virtual void killView() => endView(null);
}
