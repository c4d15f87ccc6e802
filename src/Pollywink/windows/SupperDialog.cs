using injection;
using pellatrove.assets;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.animation;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pollywink.windows;

/// <summary>The end of the story: the family sits at the table, and asks the thief to supper.</summary>
public class SupperDialog : DialogWindowQuorlin
{
    public const string NAME = "SupperDialog";
    public const string TEMPLATE = "PopupSupper.json";
    public const string TRANSLATION_DOMAIN = "supperDialog";

    const string SCENE = "SupperScene", ARRIVES = "arrives", TOGETHER = "together";
    const int PAGES = 3;

    [Element("PopupCanvas.ButtonClose")] protected UIButton _buttonClose;
    [Element("PopupCanvas.ButtonOk")] protected UIButton _buttonOk;
    [Element("PopupCanvas.tfTitle")] protected TextField _tfTitle;
    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescr;
    [Element("PopupCanvas.ContainerScene")] protected DisplayObjectContainer _containerScene;

    protected RigwellAnimationClip? _scene;
    protected int _page = 1;

    public SupperDialog()
    {
        _templateUnversal = layout(TEMPLATE);
        onResize(null);
    }

    public override void initialize()
    {
        _analyticsKey = NAME;
        _buttonClose.addEventListener(Event.TRIGGERED, onCloseClick);
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _buttonOk.label = T.domainText("common", "continue");
        _scene = AssetManager.common?.createRigwellAnimationClip(SCENE);
        if (_scene != null) _containerScene.addChild(_scene);
        _scene?.gotoAndPlay(SCENE, 0);
        showPage();
    }

    /// <summary>Turns the page. On the last one the guest comes.</summary>
    public virtual void onOkClick(Event @event)
    {
        if (_page == PAGES)
        {
            onCloseClick(null);
            return;
        }
        _page++;
        showPage();
        if (_page == PAGES) _scene?.gotoAndPlay(ARRIVES, 1, () => _scene.gotoAndPlay(TOGETHER, 0));
    }

    public virtual void onCloseClick(Event? @event)
    {
        if (_closed) return;

        close();
        _params?.callback?.Invoke();
    }

    public override bool onEscapeButtonClicked()
    {
        onCloseClick(null);
        return true;
    }

    void showPage() => _tfDescr.text = T.domainText(TRANSLATION_DOMAIN, "txtPage" + TextForm.of(_page));
}
