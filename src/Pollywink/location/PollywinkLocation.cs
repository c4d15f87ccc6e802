using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.quorlin.location;
using pellatrove.ui.map;
using quorlin.display;

namespace pollywink.location;

/// <summary>A location of this game, where a cat lives and chests wait at some levels.</summary>
public class PollywinkLocation : Location
{
    public const string CAT_ANIMATION_CLICLED = "cat_animation_clicked";

    const string EVENT = "Event", USUAL_EVENT = UserRewardEvent.EVENT + EVENT;

    protected DisplayObject? _catAnimation, _catTouchTarget;
    protected readonly Dictionary<string, DisplayObject> _rewardClips = [];

    public PollywinkLocation(
        AssetsLibrary locationGraphics, LocationConfiguration locationConfig, List<LocationData> locations, LevelsManager levelsManager)
        : base(locationGraphics, locationConfig, locations, levelsManager) => initRewardHolders();

    public override LocationUI createLocationUI() => new PollywinkLocationUI(this);

    /// <param name="locked">Has no effect: a point stays locked until it is told the player's progress.</param>
    public override void initLevelHolder(Sprite levelHolder, bool? locked)
    {
        if (create<PollywinkLocationRoadPoint>(DEFAULT_HOLDER) is not { } point) return;

        point.name = levelHolder.name;
        point.setStateLocked();
        levelHolder.addChild(point);
    }

    /// <summary>A season without a picture of its own has the usual one.</summary>
    public override void initLevelEventHolder(Sprite levelHolder, int stage, string eventType) => addEventPoint(
        levelHolder, stage, create<PollywinkEventRoadPoint>(eventType + EVENT) ?? create<PollywinkEventRoadPoint>(USUAL_EVENT));

    /// <summary>Finds the places of what the levels bring. An empty one gets the clip that is called like it.</summary>
    public virtual void initRewardHolders()
    {
        foreach (var holder in _locationMc.children.OfType<Sprite>().ToList())
        {
            if (!holder.name.StartsWith(REWARD, StringComparison.Ordinal)) continue;

            holder.touchable = false;
            if (holder.numChildren > 0 || addReward(holder)) _rewardClips[holder.name[REWARD.Length..]] = holder;
        }
    }

    public override Dictionary<string, RewardMapItem> getRewards()
    {
        var rewards = base.getRewards();
        foreach (var (id, item) in _locations.SelectMany(static part => part.mapRewards ?? []))
            if (item is ValueMap names) rewards[id] = new RewardMapItem(names.text("newItem"), names.text("oldItem"));
        return rewards;
    }

    public override void showReward(string? id, bool visible, bool animate)
    {
        if (id == null || getRewardClip(id) is not { } clip) return;

        if (visible) showRewardClip(clip, animate);
        else hideRewardClip(clip, animate);
    }

    public override DisplayObject? getRewardClip(string id) => _rewardClips.GetValueOrDefault(id);

    public override void addBubbleTouchHandler(DisplayObject? element)
    {
        _catAnimation = element;
        _catTouchTarget = ((PollywinkLocationUI)_locationMc).catClickArea ?? element;
        _catTouchTarget?.useHandCursor = true;
    }

    public override void destroy()
    {
        (_catAnimation, _catTouchTarget) = (null, null);
        base.destroy();
    }

    bool addReward(Sprite holder)
    {
        if ((_locationGraphics.createRigwellAnimationClip(holder.name, typeof(LocationRewardItem), isMesh: true)
            ?? AssetManager.common?.createRigwellAnimationClip(holder.name, typeof(LocationRewardItem), isMesh: true))
            is not LocationRewardItem reward) return false;

        reward.setName(holder.name);
        reward.play();
        holder.addChild(reward);
        return true;
    }

    static T? create<T>(string clip) where T : LocationRoadPoint =>
        AssetManager.common?.createRigwellAnimationClip(clip, typeof(T)) as T;
}
