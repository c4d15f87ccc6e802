using System;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Shows the player some cells of the board, and lets him move no other stones.</summary>
public class ActionFieldUtill : TutorialLevelActionUtil
{
    public override void execute(Action callback)
    {
        var points = _actionsData.tutorialPoints;
        var (seen, free) = (points.FindAll(static point => point.shoved), points.FindAll(static point => point.unlocked));
        if (free.Count > 0) _constructor.setAvailableMoveStones(false, free);
        if (seen.Count == 0)
        {
            callback();
            return;
        }
        var hand = points.FindLast(static point => point.hand != null);
        _tutorialView.drawBlockerFromPoints(seen, callback, hand?.hand, hand?.x ?? -1, hand?.y ?? -1);
    }
}
