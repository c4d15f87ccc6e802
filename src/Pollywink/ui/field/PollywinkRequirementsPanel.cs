using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.requirements;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using quorlin.text;
using vantex.errors;
using vantex.geom;

namespace pollywink.ui.field;

/// <summary>Shows up to four goals of a level. In a low window the panel is only as high as they need.</summary>
public class PollywinkRequirementsPanel : UIElement, IRequirementsPanel
{
    // By the number of goals.
    protected static readonly int[] REQUIREMENTS_BG_HEIGHS_BACK = [0, 116, 172, 234, 290];
    protected static readonly int[] REQUIREMENTS_BG_HEIGHS_FRONT = [0, 82, 138, 200, 256];
    protected static readonly int[] REQUIREMENTS_BG_HEIGHS_TEXTURE = [0, 110, 166, 230, 284];

    /// <summary>A single goal is larger in a high window.</summary>
    const float SINGLE_SCALE = 1.25f;

    const int PLACES = 4;

    [Injected] protected LevelCounter _counter;
    [Injected] protected LevelCompleteController _lcController;

    [Element("tfGoalsTitle")] protected TextField? _tfTitle;
    [Element("TopPanelWoodBg")] protected DisplayObject? _back;
    [Element("TopPanelBackBg")] protected DisplayObject? _front;
    [Element("WoodTextureBg")] protected DisplayObject? _texture;
    [Element("ContainerElement_1")] protected DisplayObjectContainer? _container1;
    [Element("ContainerElement_2")] protected DisplayObjectContainer? _container2;
    [Element("ContainerElement_3")] protected DisplayObjectContainer? _container3;
    [Element("ContainerElement_4")] protected DisplayObjectContainer? _container4;

    protected readonly List<IRequirementsPanelItem> _requirmentsItems = [];

    public virtual string? lvlNum { set { } }

    public virtual void startAnimation() { }
    public virtual void tutorialAnimation(string name) { }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        onLangChanged();
    }

    public override void onLangChanged() =>
        _tfTitle?.text = T.capitals(T.domainText("gameStartDialog", "txtGoalLabel"));

    /// <summary>Only high windows have the title.</summary>
    public override void onTemplateChanged()
    {
        onLangChanged();
        updateRequirementsPositionOrSize();
    }

    // Goals

    public virtual void setRequirements(List<LevelRequirement> requirementsList)
    {
        requirementsList.ForEach(add);
        updateRequirementsPositionOrSize();
    }

    public virtual IRequirementsPanelItem? getRequirementItem(int id) => _requirmentsItems.ElementAtOrDefault(id);

    public virtual Point? getPointForRequirement(LevelRequirement requirement) => pointOf(find(requirement));

    public virtual Point? getItemPoint(string itemName) => pointOf(_requirmentsItems.Find(
        item => item.requirement.getType() == itemName || ((DisplayObject)item).name == itemName));

    // Counting

    public virtual void updateCounters()
    {
        foreach (var item in _requirmentsItems)
            if (!item.frozen) item.count = _lcController.getCount(item.requirement, _counter);
    }

    /// <remarks>What arrives after the counter has caught up with the board doesn't count twice.</remarks>
    public virtual void decreaseCounter(LevelRequirement targetRequirement)
    {
        if (find(targetRequirement) is not { } item) return;

        var count = _lcController.getCount(targetRequirement, _counter);
        if (targetRequirement.isSpreading() && item.count > count) item.count--;
        else if (!targetRequirement.isSpreading() && item.count < count) item.count++;
    }

    public virtual void freezeCounter(LevelRequirement targetRequirement) => find(targetRequirement)?.frozen = true;
    public virtual void unfreezeCounter(LevelRequirement targetRequirement) => find(targetRequirement)?.frozen = false;

    // Layout

    public virtual void updateRequirementsPositionOrSize()
    {
        if (Repository.getInstance().isPortrait) arrangeInTwoRows();
        else if (_back == null) arrangeInOneRow();
        else fitHeight();
    }

    void fitHeight()
    {
        var count = _requirmentsItems.Count;
        _back?.height = REQUIREMENTS_BG_HEIGHS_BACK[count];
        _front?.height = REQUIREMENTS_BG_HEIGHS_FRONT[count];
        _texture?.height = REQUIREMENTS_BG_HEIGHS_TEXTURE[count];
    }

    /// <summary>The layout has small places for four. Fewer goals are larger, and stand in the middle.</summary>
    void arrangeInOneRow()
    {
        var count = _requirmentsItems.Count;
        if (count is 0 or PLACES || _container4 == null) return;

        var distance = _container4.x * 2 / (PLACES - 1) / _container4.scaleX;
        for (var i = 0; i < count; i++)
        {
            var place = getContainer($"ContainerElement_{i + 1}")!;
            place.x = (i - (count - 1) / 2f) * distance;
            place.scaleX = place.scaleY = 1;
        }
    }

    /// <summary>Fewer than four goals move to the middle.</summary>
    void arrangeInTwoRows()
    {
        if (_container1 == null || _container2 == null || _container3 == null || _container4 == null) return;

        var (halfWidth, halfHeight) = ((_container4.x - _container1.x) / 2, (_container3.y - _container1.y) / 2);
        switch (_requirmentsItems.Count)
        {
            case 3:
                _container2.y = _container4.y;
                _container3.x += halfWidth;
                break;
            case 2:
                _container1.y += halfHeight;
                _container2.y -= halfHeight;
                break;
            case 1:
                _container1.x += halfWidth;
                _container1.y += halfHeight;
                _container1.scaleX = _container1.scaleY = SINGLE_SCALE;
                break;
        }
    }

    void add(LevelRequirement requirement)
    {
        var item = new PollywinkRequirementsPanelItemQuorlin(requirement);
        _requirmentsItems.Add(item);
        var name = $"ContainerElement_{_requirmentsItems.Count}";
        (getContainer(name) ?? throw new Error($"Can't find container '{name}'")).addChild(item);
    }

    IRequirementsPanelItem? find(LevelRequirement requirement) => _requirmentsItems.Find(item => item.requirement == requirement);

    static Point? pointOf(IRequirementsPanelItem? item) => item?.iconContainer.localToGlobal(new Point(0, 0));
}
