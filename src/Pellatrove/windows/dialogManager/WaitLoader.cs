using corvant;
using corvant.data;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.quorlin.animation;
using pellatrove.ui;
using quorlin.display;
using vantex.events;

namespace pellatrove.windows.dialogManager;

/// <summary>Covers everything while the game waits for somebody.</summary>
public class WaitLoader : Sprite
{
    const string SKELETON = "WaitLabelClass", ANIMATION = "WaitLoader";
    const float VEIL = 0.2f;

    /// <summary>Seconds. Most waits are over after a few frames, and would only flicker.</summary>
    const float PATIENCE = 0.3f, APPEAR = 0.2f;

    protected Quad _background;
    protected RigwellAnimationClip? _waitScreenArmatureObj;

    public WaitLoader()
    {
        createBack();
        createArmature();
        onResize(null);
        touchGroup = true;
        Repository.getInstance().resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
    }

    public virtual void createBack() => addChild(_background = new Quad(64, 64, 0x000000) { name = "waitLoaderBack", visible = false });

    public virtual void createArmature()
    {
        _waitScreenArmatureObj = AssetManager.common?.createRigwellAnimationClip(SKELETON);
        if (_waitScreenArmatureObj == null) return;

        _waitScreenArmatureObj.visible = false;
        addChild(_waitScreenArmatureObj);
    }

    /// <param name="animation">Whether something moves, for longer waits.</param>
    /// <param name="background">Whether the screen gets darker. It can't be touched in any case.</param>
    public virtual void show(bool animation, bool background)
    {
        if (!_background.visible)
        {
            alpha = 0;
            TweenLite.to(this, APPEAR, new TweenLiteVars().prop("alpha", 1).delay(PATIENCE));
        }
        _background.visible = true;
        _background.alpha = background ? VEIL : 0;
        if (_waitScreenArmatureObj == null) return;

        _waitScreenArmatureObj.visible = animation;
        if (animation) _waitScreenArmatureObj.gotoAndPlay(ANIMATION);
        else _waitScreenArmatureObj.armature?.animation.stop();
    }

    public virtual void hide()
    {
        TweenLite.killTweensOf(this);
        _background.visible = false;
        if (_waitScreenArmatureObj == null) return;

        _waitScreenArmatureObj.visible = false;
        _waitScreenArmatureObj.armature?.animation.stop();
    }

    public virtual void onResize(Event? e)
    {
        var repository = Repository.getInstance();
        (_background.width, _background.height) = (repository.stageWidth, repository.stageHeight);
        if (_waitScreenArmatureObj is { } loader) (loader.x, loader.y) = (repository.stageWidth * 0.5f, repository.stageHeight * 0.5f);
    }

    public override void dispose()
    {
        TweenLite.killTweensOf(this);
        Repository.getInstance().resizer.removeEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
        base.dispose();
    }
}
