using pellatrove.domain;
using pellatrove.game;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.tutorial.blockerData;
using quorlin.display;

namespace pellatrove.tutorial.actionUtils.mapActions;

/// <summary>Shows the player the cookbook in the map's menu.</summary>
public class CookbookSelectUtill : TutorialMapActionUtil
{
    const float RADIUS = 0.45f;

    public override DisplayObject? target => menu?.getCookBookButton();

    public override bool isPossible => target != null;

    public override void execute(Action callback)
    {
        var (button, place) = (target!, target!.getBounds(target));
        var middle = place.y + place.height / 2;
        _tutorialView.showArrow([arrow(button, Direction.RIGHT.name, place.right, middle)]);
        _tutorialView.drawCircleBlocker(button, place.x + place.width / 2, middle, place.width * RADIUS);
    }

    public override void dispose() => _tutorialView.hideArrow();
}

/// <summary>Shows the player a new bonus location: on the map, and in its menu.</summary>
public class BonusLocationSelectUtill : TutorialMapActionUtil
{
    const float RADIUS = 0.45f;

    public override DisplayObject? target => menu?.getBonusLockButton();

    public override bool isPossible => target != null && entrance != null;

    MapState? map => _tutorialManager.stateManager.currentState as MapState;
    DisplayObject? entrance => map?.getBonusStateView(Repository.getInstance().user.findLastOpenedLocation());

    public override void execute(Action callback)
    {
        var (button, place, goal) = (target!, target!.getBounds(target), entrance!);
        map!.scrollMap(goal.x, goal.y, false);
        _tutorialView.showArrow([
            arrow(button, Direction.TOP.name, place.x + place.width / 2, place.y), arrow(goal, Direction.TOP.name, goal.width / 2, 0),
        ]);
        _tutorialView.drawMultiCircleBlocker([
            circle(button, place.x + place.width / 2, place.y + place.height / 2, place.width),
            circle(goal, goal.width / 2, goal.height / 2, goal.width),
        ]);
        Repository.getInstance().soundManager.playSound(Sounds.CLEW_APPEAR);
    }

    public override void dispose() => _tutorialView.hideArrow();

    static CircleBlockerData circle(DisplayObject thing, float x, float y, float width) => new(thing, (int)x, (int)y, (int)(width * RADIUS));
}
