using dorrel.console;
using pellatrove.locale;
using pellatrove.quorlin.location;
using pellatrove.state;
using pellatrove.ui.hint;
using quorlin.display;
using quorlin.events;

namespace pellatrove.ui.map;

/// <summary>Shows what the player's levels have brought, and a foretaste of the rest while the pointer is over a level.</summary>
public class RewardHighlighter
{
    public const string REWARD_KEY = "key";

    const float FORETASTE = 0.75f, FADED = 0.5f;

    protected HintEX? _hint;

    /// <summary>By the number of the level.</summary>
    protected Dictionary<string, RewardMapItem>? _rewards;

    protected ILocation? _location;
    protected MapState _state;
    protected LocationRoadPoint? _lastRoadPoint;

    /// <summary>What is highlighted now, and whether it is seen otherwise.</summary>
    protected DisplayObject? _lastRewardItem;
    protected bool _lastRewardItemVisible;

    public virtual RewardMapItem? getRewardInfo(string? id) => id == null ? null : _rewards?.GetValueOrDefault(id);

    public virtual void setRewards(ILocation location, MapState state)
    {
        (_rewards, _state, _location) = (location.getRewards(), state, location);
        init();
    }

    public virtual void stop()
    {
        _location?.locationMc.removeEventListener(TouchEvent.TOUCH, locationMc_touchHandler);
        clean();
    }

    public virtual void init()
    {
        _location!.locationMc.addEventListener(TouchEvent.TOUCH, locationMc_touchHandler);
        updateRewards();
        addHintKey();
    }

    public virtual void updateRewards()
    {
        foreach (var (level, item) in _rewards!)
        {
            var isCompleted = isLevelCompleted(level);
            if (item.oldItem != null) _location!.showReward(item.oldItem, !isCompleted, false);
            if (item.newItem != null) _location!.showReward(item.newItem, isCompleted, false);
        }
    }

    public virtual DisplayObject? getRewardMC(string? id) => id == null ? null : _location?.locationMc.child(Location.REWARD + id);

    public virtual void clean() => (_rewards, _location, _lastRoadPoint, _lastRewardItem) = (null, null, null, null);

    public virtual List<string> listNewItems() => [.. items.Select(static item => item.newItem).OfType<string>()];

    /// <summary>Those in whose place something new comes.</summary>
    public virtual List<string> listOldItems() =>
        [.. items.Where(static item => item.newItem != null).Select(static item => item.oldItem).OfType<string>()];

    /// <summary>What is there before, for a picture after, and the other way round.</summary>
    public virtual string? findReverseState(string id) =>
        items.FirstOrDefault(item => item.newItem == id)?.oldItem ?? items.FirstOrDefault(item => item.oldItem == id)?.newItem;

    public virtual void addHintKey()
    {
        if (getRewardMC(REWARD_KEY) is Sprite { numChildren: > 0 } place && place.getChildAt(0) is LocationRewardItem key)
            _hint = new HintEX(key, T.domainText("reward", REWARD_KEY));
    }

    /// <summary>The number in the name of a level's point.</summary>
    public static string? getLevelId(string name) => name.Contains("lv") && name.Length > 3 ? name[3..] : null;

    public virtual void locationMc_touchHandler(Event @event)
    {
        // There is no touch when the pointer has gone to something above the map. A finger that lets go is nowhere any more.
        var touch = ((TouchEvent)@event).getTouch(_location!.locationMc);
        if (touch?.target is not LocationRoadPoint point || touch.phase == TouchPhase.ENDED)
        {
            quorlinUndoRewardHighlight();
            _lastRoadPoint = null;
        }
        else if (touch.phase is TouchPhase.HOVER or TouchPhase.MOVED && point != _lastRoadPoint)
        {
            quorlinUndoRewardHighlight();
            _lastRoadPoint = point;
            onQuorlinRoadPointMouseOver();
        }
    }

    public virtual void onQuorlinRoadPointMouseOver()
    {
        var level = getLevelId(_lastRoadPoint!.name);
        if (getRewardInfo(level) is not { } item) return;

        if (getRewardMC(item.newItem) is { } clip) quorlinRewardShow(_lastRoadPoint, level!, clip);
        else quorlinRewardHide(_lastRoadPoint, level!, getRewardMC(item.oldItem));
    }

    public virtual void quorlinRewardShow(LocationRoadPoint point, string level, DisplayObject clip)
    {
        if (!isLevelCompleted(level)) highlight(clip, FORETASTE, false);
    }

    public virtual void quorlinRewardHide(LocationRoadPoint point, string level, DisplayObject? clip)
    {
        if (clip == null) Cc.error($"rewardOld on {level} not found");
        else if (isLevelCompleted(level)) highlight(clip, FORETASTE, false);
        else highlight(clip, FADED, clip.visible);
    }

    public virtual void quorlinUndoRewardHighlight()
    {
        if (_lastRewardItem != null) (_lastRewardItem.alpha, _lastRewardItem.visible) = (1, _lastRewardItemVisible);
        _lastRewardItem = null;
    }

    IEnumerable<RewardMapItem> items => _rewards?.Values ?? Enumerable.Empty<RewardMapItem>();

    bool isLevelCompleted(string level) => int.TryParse(level, out var number) && _state.findLevel(number)?.completed == true;

    void highlight(DisplayObject clip, float alpha, bool visibleOtherwise)
    {
        (_lastRewardItem, _lastRewardItemVisible) = (clip, visibleOtherwise);
        clip.alpha = alpha;
        if (alpha == FORETASTE) clip.visible = true;
    }
}
