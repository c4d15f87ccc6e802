using injection;
using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.game.directionRules;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Shows the player some cells of the board, and lets him move no other stones.</summary>
public class ActionFieldUtill : TutorialLevelActionUtil
{
    [Injected] protected GameField _field;

    /// <summary>What fell after the last move may have taken away what the player was to match.</summary>
    public override bool isPossible => _actionsData.actionType != TutorialActionsData.COMBINATION || free.Count != 2
        || _field.findPossibleCombination(RULE_EQUAL_TYPE.instance).Exists(isTaught);

    List<TutorialCellData> seen => _actionsData.tutorialPoints.FindAll(static point => point.shoved);
    List<TutorialCellData> free => _actionsData.tutorialPoints.FindAll(static point => point.unlocked);

    public override void execute(Action callback)
    {
        if (free.Count > 0) _constructor.setAvailableMoveStones(false, free);
        if (seen.Count == 0)
        {
            callback();
            return;
        }
        var hand = _actionsData.tutorialPoints.FindLast(static point => point.hand != null);
        _tutorialView.drawBlockerFromPoints(seen, callback, hand?.hand, hand?.x ?? -1, hand?.y ?? -1);
    }

    /// <summary>Whether the move swaps the free stones and matches all that the player sees.</summary>
    bool isTaught(Combination move)
    {
        var ((x, y), way) = ((move.stone.posX, move.stone.posY), move.direction!);
        HashSet<(int, int)> places = [(x, y), (x + way.x, y + way.y)];
        if (!free.TrueForAll(point => places.Contains((point.x, point.y)))) return false;

        places.UnionWith(move.stones.Select(static stone => (stone.posX, stone.posY)));
        return seen.TrueForAll(point => places.Contains((point.x, point.y)));
    }
}
