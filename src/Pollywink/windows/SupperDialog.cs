/*
 * Tells the closing story in three pages of text over an animated scene that is loaded on demand.
 * initialize shows the first page and then starts the load, so the text can be read before the
 * picture is there. The button and the loader work independently and meet in _page and _scene, so
 * either may come first. The lock on the graphics is taken in loadScene and given back in dispose,
 * and _isLocked also tells a late callback that the dialog is gone.
 */
using corvant;
using corvant.data;
using injection;
using pellatrove.assets;
using pellatrove.loader;
using pellatrove.loader.nativeLoaders;
using pellatrove.loader.resourceDecoders;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.animation;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.display;
using quorlin.text;
using vantex.geom;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;

namespace pollywink.windows;

/// <summary>The end of the story: the family sits at the table, and asks the thief to supper.</summary>
public class SupperDialog : DialogWindowQuorlin
{
    public const string NAME = "SupperDialog";
    public const string TEMPLATE = "PopupSupper.json";
    public const string TRANSLATION_DOMAIN = "supperDialog";

    /// <summary>Loaded with the dialog: few players see it, and only once.</summary>
    public const string GRAPHICS = "quorlinLibs/supper.zip";

    const string SCENE = "SupperScene", ARRIVES = "arrives", TOGETHER = "together";
    const int PAGES = 3;
    const float SCENE_APPEARS = 0.3f;

    /// <summary>The guest comes from outside, and the light around him is broader.</summary>
    static readonly Rectangle PICTURE = new(-320, -180, 640, 360);

    [Injected] protected CoreLoader _coreLoader;

    [Element("PopupCanvas.ButtonOk")] protected UIButton _buttonOk;
    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescr;
    [Element("PopupCanvas.ContainerScene")] protected DisplayObjectContainer _containerScene;

    protected RigwellAnimationClip? _scene;
    protected int _page = 1;

    bool _isLocked;

    public SupperDialog() => useLayout(TEMPLATE);

    public override void initialize()
    {
        _analyticsKey = NAME;
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _buttonOk.label = T.domainText("common", "continue");
        showPage();
        loadScene();
    }

    /// <summary>Turns the page. On the last one the guest comes.</summary>
    public virtual void onOkClick(Event @event)
    {
        // Two clicks lead from page 1 to page 3, and the third closes the dialog.
        if (_page == PAGES)
        {
            onCloseClick(null);
            return;
        }
        _page++;
        showPage();
        // The end of the arrival starts the scene at the table. If the graphics are not there yet,
        // nothing plays here and showScene picks the animation later.
        if (_page == PAGES) _scene?.gotoAndPlay(ARRIVES, 1, () => _scene.gotoAndPlay(TOGETHER, 0));
    }

    public override void onCloseClick(Event? @event)
    {
        // Without this check a second close would invoke the caller's callback again.
        if (_closed) return;

        close();
        _params?.callback?.Invoke();
    }

    public override void dispose()
    {
        // The load may still be running, so its listener is removed. Clearing _isLocked makes
        // showScene return early if it is called after this.
        _coreLoader?.loader.removeEventListener(BusEvent.COMPLETE, onLoaded);
        TweenLite.killTweensOf(_scene);
        if (_isLocked) AssetManager.unlockAsset(GRAPHICS);
        _isLocked = false;
        base.dispose();
    }

    void loadScene()
    {
        AssetManager.lockAsset(GRAPHICS);
        _isLocked = true;
        // Graphics that are already present need no second load, but showScene is still reached
        // through the same listener as after a load.
        if (AssetManager.getByName(GRAPHICS) != null)
        {
            AssetManager.addCompleteAllListener(showScene);
            return;
        }
        var scene = new ResourceLoadParams { libId = GRAPHICS, ignoreErrors = true };
        scene.addDecoder(new GraphicsFactoryDecoder());
        _coreLoader.loader.addEventListener(BusEvent.COMPLETE, onLoaded);
        _coreLoader.loader.addLibWithParams(GRAPHICS, scene);
        _coreLoader.loader.start();
    }

    void onLoaded(BusEvent @event)
    {
        _coreLoader.loader.removeEventListener(BusEvent.COMPLETE, onLoaded);
        AssetManager.addCompleteAllListener(showScene);
    }

    void showScene()
    {
        // Without the graphics or the clip nothing is added, and the dialog goes on with its text
        // alone.
        if (!_isLocked || AssetManager.getByName(GRAPHICS)?.createRigwellAnimationClip(SCENE) is not { } scene) return;

        _scene = scene;
        scene.clipRect = PICTURE;
        _containerScene.addChild(scene);
        // A player who reached page 3 during the load has missed the arrival, so the guest is
        // shown already at the table.
        scene.gotoAndPlay(_page == PAGES ? TOGETHER : SCENE, 0);
        scene.alpha = 0;
        TweenLite.to(scene, SCENE_APPEARS, new TweenLiteVars().prop("alpha", 1));
    }

    void showPage() => _tfDescr.text = T.domainText(TRANSLATION_DOMAIN, "txtPage" + TextForm.of(_page));
}
