using System;
using injection;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Shows the player a goal of the level, or all of them.</summary>
public class RequirementUtill : TutorialLevelActionUtil
{
    const int ALL = -1, MOST = 6;

    /// <summary>Around each icon.</summary>
    const float ADD = 3;

    [Injected] protected IGameFieldUI _ui;

    public override DisplayObject? target => iconAt(slot == ALL ? 0 : slot - 1);

    public override bool isPossible => target != null;

    int slot => _actionsData.requirement?.slotId ?? 0;

    public override void execute(Action callback)
    {
        _constructor.setAvailableMoveStones(false);
        draw(quick: false);
    }

    public override void resize() => draw(quick: true);

    void draw(bool quick) => _tutorialView.drawBlockerForButton(target!, getRectangle(target!), quick: quick);

    /// <summary>In the space of the first icon.</summary>
    Rectangle getRectangle(DisplayObject view)
    {
        var all = rectFromView(view);
        for (var i = 0; slot == ALL && i < MOST; i++)
        {
            if (iconAt(i) is not { } icon) continue;

            var rectangle = rectFromView(icon);
            var (start, end) = (move(rectangle.topLeft), move(rectangle.bottomRight));
            all = all.union(new Rectangle(start.x, start.y, end.x - start.x, end.y - start.y));

            Point move(Point corner) => view.globalToLocal(icon.localToGlobal(corner));
        }
        return all;
    }

    static Rectangle rectFromView(DisplayObject view)
    {
        var (width, height) = (view.width + 2 * ADD, view.height + 2 * ADD);
        return new Rectangle(-width / 2, -height / 2, width, height);
    }

    DisplayObject? iconAt(int place) => place < 0 ? null : _ui.requirements.getRequirementItem(place)?.iconContainer;
}
