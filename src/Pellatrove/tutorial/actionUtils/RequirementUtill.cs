using pellatrove.ui.field.interfaces;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Shows the player a goal of the level, or all of them.</summary>
public class RequirementUtill : UiPartUtill
{
    const int ALL = -1, MOST = 6;

    /// <summary>Around them.</summary>
    const float ADD = 3;

    public override DisplayObject? target => goalAt(slot == ALL ? 0 : slot - 1)?.iconContainer;

    int slot => _actionsData.requirement?.slotId ?? 0;

    /// <summary>Icons and numbers, in the space of the first icon.</summary>
    protected override Rectangle getRectangle(DisplayObject view)
    {
        var (first, last) = slot == ALL ? (0, MOST - 1) : (slot - 1, slot - 1);
        var all = goalAt(first)!.frame.getBounds(view);
        for (var place = first + 1; place <= last; place++)
            if (goalAt(place) is { } goal) all = all.union(goal.frame.getBounds(view));
        all.inflate(ADD, ADD);
        return all;
    }

    IRequirementsPanelItem? goalAt(int place) => place < 0 ? null : _ui.requirements.getRequirementItem(place);
}
