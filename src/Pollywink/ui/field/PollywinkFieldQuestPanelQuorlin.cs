using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.events;
using pellatrove.game.quests;
using pellatrove.locale;
using pellatrove.quorlin.animation;
using pellatrove.ui;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.field.quorlinImp;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pollywink.ui.field;

/// <summary>Slides in from the side when the player has done a task of the quest.</summary>
public class PollywinkFieldQuestPanelQuorlin : UIElement
{
    /// <summary>Seconds.</summary>
    public const double ANIMATION_LENGTH = 0.5;

    const float STAY = 2, ICON_SCALE = 0.75f;

    [Element("tfTitle")] protected TextField _tfTitle;
    [Element("ContainerItem")] protected DisplayObjectContainer _containerItem;
    [Element("WoodTextureBg")] protected DisplayObject _back;
    [Element("ContainerAnimation")] protected DisplayObjectContainer _containerAnimation;

    protected readonly AtlasArray _atlases = AtlasManager.uiAtlases;

    /// <summary>Tasks that were done while another was shown. The last is shown first.</summary>
    protected readonly List<QuestData> _deferred = [];

    protected RigwellAnimationClip? _glow;
    protected Image? _icon;
    protected float _restingX;
    protected bool _showing;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _glow = AssetManager.common?.createRigwellAnimationClip("QuestAnim");
        if (_glow != null) _containerAnimation.addChild(_glow);
        _containerAnimation.visible = false;
        _restingX = x;
        onLangChanged();
        Repository.getInstance().addEventListener(QuestEvent.COMPLETED, onCompleted);
    }

    public override void onLangChanged() => _tfTitle.text = T.domainText("questDialog", "completed");

    public override void onDesrtoying()
    {
        base.onDesrtoying();
        Repository.getInstance().removeEventListener(QuestEvent.COMPLETED, onCompleted);
        TweenLite.killTweensOf(this);
        Delayed.killCallsTo(slideOut);
    }

    protected virtual void onCompleted(Event @event)
    {
        if (((QuestEvent)@event).data is not QuestData task) return;

        if (_showing) _deferred.Add(task);
        else show(task);
    }

    void show(QuestData task)
    {
        _showing = true;
        _icon = new Image(_atlases.getTexture(RequirementsIconsHelper.getIconForQuest(task.type ?? ""))!)
        {
            scaleX = ICON_SCALE,
            scaleY = ICON_SCALE,
        };
        _icon.alignPivot("center", "center");
        _containerItem.addChild(_icon);
        slide(_restingX - _back.width, celebrate);
    }

    void celebrate()
    {
        _containerAnimation.visible = true;
        if (_glow == null) blink();
        else _glow.gotoAndPlay("QuestAnimStars", null, blink);
    }

    void blink()
    {
        _glow?.gotoAndPlay("QuestAnimBlink");
        Delayed.call0(STAY, slideOut);
    }

    void slideOut() => slide(_restingX, end);

    void end()
    {
        _containerAnimation.visible = false;
        _icon?.removeFromParent(true);
        _icon = null;
        _showing = false;
        if (_deferred.Count == 0) return;

        var next = _deferred[^1];
        _deferred.RemoveAt(_deferred.Count - 1);
        show(next);
    }

    void slide(float place, Action then) =>
        TweenLite.to(this, (float)ANIMATION_LENGTH, new TweenLiteVars().prop("x", place).ease(Linear.easeNone).onComplete(then));
}
