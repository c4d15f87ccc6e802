using System.Globalization;
using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.assets;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.quorlin.animation;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.field.interfaces;
using pellatrove.ui.field.quorlinImp;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pollywink.ui.field;

/// <summary>One goal: its picture, and how much of it is done.</summary>
public class PollywinkRequirementsPanelItemQuorlin : UIOrientation, IRequirementsPanelItem
{
    public const string CHECK_ARMATURE = "AnimCheckDone";

    /// <summary>Nothing was shown yet.</summary>
    const int UNKNOWN = -1;

    const float ICON_SCALE = 0.75f, PULSE = 1.2f, PULSE_TIME = 0.2f;

    [Element("GoalFrame")] protected DisplayObject _frame;
    [Element("tfCount")] protected TextField _tfCount;
    [Element("ContainerItem")] protected DisplayObjectContainer _containerItem;
    [Element("ContainerDone")] protected DisplayObjectContainer _containerDone;

    protected readonly LevelRequirement _requirement;
    protected int curCount, needCount;
    protected RigwellAnimationClip? _check;
    Image _icon;

    public PollywinkRequirementsPanelItemQuorlin(LevelRequirement requirement)
    {
        _requirement = requirement;
        curCount = requirement.isSpreading() ? UNKNOWN : 0;
        setAtlases(AtlasManager.uiAtlases);
        onResize(null);
    }

    public virtual LevelRequirement requirement => _requirement;
    public virtual DisplayObjectContainer iconContainer => _containerItem;
    public virtual DisplayObject frame => _frame;
    public virtual bool frozen { get; set; }

    public virtual int count
    {
        get => curCount;
        set
        {
            var shown = _requirement.isSpreading() ? value : Math.Min(value, _requirement.getCount());
            if (shown == curCount) return;

            if (curCount != UNKNOWN) pulse();
            curCount = shown;
            updateText();
        }
    }

    public virtual int getNeed() => needCount;

    public override TemplateData getTemplateSocialLandscape() => UITemplateManager.screenTemplate("goalElement_landscape.json");
    public override TemplateData getTemplateSocialPortrait() => UITemplateManager.screenTemplate("goalElement_portrait.json");

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _check = AssetManager.common?.createRigwellAnimationClip(CHECK_ARMATURE);
        if (_check != null)
        {
            _check.visible = false;
            _containerDone.addChild(_check);
        }
        updateView();
    }

    public override void onResize(Event? e)
    {
        base.onResize(e);
        updateText();
    }

    public virtual void updateView()
    {
        updateText();
        _icon = new Image(_atlases!.getTexture(RequirementsIconsHelper.getIcon(_requirement))!) { scaleX = ICON_SCALE, scaleY = ICON_SCALE };
        _icon.alignPivot("center", "center");
        _containerItem.addChild(_icon);
    }

    public override void dispose()
    {
        if (_destroyed) return;

        Delayed.killTweensOf(_icon);
        base.dispose();
    }

    /// <summary>What spreads is counted down, and so is the strength of a boss; everything else up.</summary>
    void updateText()
    {
        needCount = _requirement.getCount();
        if (curCount == UNKNOWN) return;

        if (curCount == (_requirement.isSpreading() ? 0 : needCount)) showDone();
        else if (_requirement.getType() == RequirementTypes.BOSS_FIGHT)
            _tfCount.text = FormattableString.Invariant($"{100 - 100 * curCount / needCount}%");
        else if (!_requirement.isSpreading()) _tfCount.text = FormattableString.Invariant($"{curCount}/{needCount}");
        else if (_check is not { visible: true }) _tfCount.text = curCount.ToString(CultureInfo.InvariantCulture);
    }

    void showDone()
    {
        _tfCount.text = "";
        if (_check is not { visible: false }) return;

        _check.visible = true;
        _check.gotoAndPlay(CHECK_ARMATURE);
    }

    /// <summary>The size of its container belongs to the layout, which may change meanwhile.</summary>
    void pulse()
    {
        Delayed.killTweensOf(_icon);
        _icon.scaleX = _icon.scaleY = ICON_SCALE;
        TweenMax.to(_icon, PULSE_TIME,
            new TweenMaxVars().repeat(1).yoyo(true).scale(ICON_SCALE * PULSE).ease(Power1.easeOut));
    }
}
