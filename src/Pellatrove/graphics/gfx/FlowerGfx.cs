using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.layers;
using pellatrove.graphics.pools;
using pellatrove.misc;
using quorlin.display;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>A flower with a blossom for each colour that it wants. The last one takes the flower along.</summary>
public class FlowerGfx : ArmatureGfx
{
    public const string CREATE = "create";
    public const string ACTIVE = "active";
    public const string EFFECT = "effect";
    public const string DESTROY = "destroy";

    /// <summary>Seconds between two blossoms that one explosion takes.</summary>
    public const float DESTROY_DELAY = 0.3f;

    /// <summary>Seconds from the last blossom to the end of the flower.</summary>
    public const float DESTROY_ANIMATION_DELAY = 0.2f;

    const string EXPLOSION_NAME_POSFIX = "_destroy";
    const string ASSET = "flower_";
    const string BLOSSOM = "_color_flower";

    protected string _effectName = "";
    protected FlowerColorsData? _flowerColors;

    /// <summary>A copy: moves that are only tried take blossoms from the stone, too.</summary>
    protected Dictionary<int, GameStone?>? _removedColors;

    /// <summary>The blossoms, by their places in the flower.</summary>
    protected readonly Dictionary<int, ArmaturePoolObject> _animations = [];

    /// <summary>Places of blossoms that have yet to go.</summary>
    protected readonly List<int> _removed = [];

    /// <summary>Those that are just falling off.</summary>
    readonly Dictionary<int, ArmaturePoolObject> _falling = [];

    /// <summary>The places that are bare, in the order in which they became so.</summary>
    protected string _postfix = "";

    /// <summary>Blossoms fly to a goal instead of falling off.</summary>
    protected bool _flowerFly;

    bool _hasGrown;

    public override double explodeDuration => 0.001;
    public override string defaultLayer => LayersSortOrder.LAYER_FIELD_STONE_FLOWER;
    public override bool isConstantLayer => false;
    public override float destroyPause => _animations.Count == 0 ? 1.72f : 0.8f + 1.1f * _removed.Count;
    public override bool hasExplodeAnimation() => true;

    /// <summary>It counts blossoms, not levels: after each hit it goes back to its own layer.</summary>
    public override bool needSetCurrentLevel => false;

    public override void setEffect(string effectName) => _effectName = effectName;

    // Colours

    public override void setColors(FlowerColorsData? flowerColors, Dictionary<int, GameStone?>? removed)
    {
        (_flowerColors, _removedColors) = (flowerColors, removed == null ? null : new(removed));
        for (var i = 0; i < flowerColors?.stoneTypes.Count; i++)
        {
            var isGone = removed?.ContainsKey(i) == true;
            if (!_hasGrown && !isGone) _animations[i] = ArmaturePool.getFromPool(flowerColors.stoneTypes[i].name + BLOSSOM);
            if (_hasGrown && isGone && _animations.ContainsKey(i) && !_removed.Contains(i)) _removed.Add(i);
        }
        _hasGrown |= flowerColors != null;
    }

    public override void setFlyEffects(List<FlyToPanelData>? flyEffects) =>
        _flowerFly = flyEffects?.Exists(static item => item.requirement?.getType() == RequirementTypes.FLOWER) == true;

    // Life

    public override void beginCreate()
    {
        setGfx(ASSET + _effectName, false, null);
        base.beginCreate();
        foreach (var (place, blossom) in _animations)
        {
            if (blossom.parent != null) continue;
            Utils.replaceFastSlotDisplayObject(armature, boneOf(place), blossom);
            viewOf(blossom).visible = false;
            if (_flowerColors!.created) createComplete(place);
        }
    }

    /// <summary>Of the blossoms that are left.</summary>
    public override double playAnimation(PlayAnimationData data)
    {
        foreach (var place in _animations.Keys)
        {
            if (data.animId == CREATE) Delayed.call1(data.delay, playAnimDelayedComplete, place);
            else playFlower(place, data.animId, createComplete);
        }
        return 0;
    }

    public virtual void playAnimDelayedComplete(int place) => playFlower(place, CREATE, createComplete);

    /// <summary>Any blossom nods.</summary>
    public override double playEffect()
    {
        if (_animations.Count > 0) playFlower(_animations.Keys.ElementAt(Random.Shared.Next(_animations.Count)), ACTIVE, createComplete);
        return 0;
    }

    /// <summary>Plays something that ends.</summary>
    /// <returns>How long it lasts, in seconds.</returns>
    public virtual float playFlower(int place, string animId, Action<int> callback)
    {
        if ((_animations.GetValueOrDefault(place) ?? _falling.GetValueOrDefault(place)) is not { } blossom) return 0;

        viewOf(blossom).visible = true;
        E.unTrigger(blossom.armature);
        E.once(blossom.armature, AnimationEvent.COMPLETE, () => callback(place));
        return blossom.play($"{blossom.key}_{animId}", loop: false);
    }

    /// <summary>It is open, and sways.</summary>
    public virtual void createComplete(int place)
    {
        if (_animations.GetValueOrDefault(place) is not { } blossom) return;
        viewOf(blossom).visible = true;
        blossom.play(blossom.key, loop: true);
    }

    // Hits

    public override void explode()
    {
        var seconds = 0f;
        if (_removed.Count > 0)
        {
            seconds = takeOff(_removed[0]);
            _removed.RemoveAt(0);
            if (_removed.Count > 0)
            {
                explodeAnimation();
                Delayed.call0(DESTROY_DELAY, explode);
                return;
            }
        }
        if (seconds > 0) Delayed.call0(seconds, explodeAnimation);
        else explodeAnimation();
    }

    float takeOff(int place)
    {
        _postfix += "_" + place;
        _animations.Remove(place, out var blossom);
        _falling[place] = blossom!;
        if (!_flowerFly) return playFlower(place, DESTROY, removeComplete);

        removeComplete(place);
        return 0;
    }

    public virtual void removeComplete(int place)
    {
        if (!_falling.Remove(place, out var blossom)) return;
        Utils.replaceFastSlotDisplayObject(armature, boneOf(place), null);
        destroyArmature(blossom);
    }

    public virtual void explodeAnimation()
    {
        foreach (var place in _animations.Keys) playFlower(place, EFFECT, createComplete);
        flowerAnimationState(_postfix);
        if (_animations.Count == 0) Delayed.call0(DESTROY_ANIMATION_DELAY, destroyAnimation);
    }

    /// <summary>Not every set of bare places looks different.</summary>
    public virtual void flowerAnimationState(string postfix) => start(_id + postfix);

    public virtual void destroyAnimation() => start(_id + EXPLOSION_NAME_POSFIX);

    public override void destroy()
    {
        Delayed.killCallsTo(explode);
        Delayed.killCallsTo(explodeAnimation);
        Delayed.killCallsTo(destroyAnimation);
        Delayed.killCallsTo1(playAnimDelayedComplete);
        foreach (var (place, blossom) in _animations) _falling[place] = blossom;
        _animations.Clear();
        foreach (var place in _falling.Keys.ToList()) removeComplete(place);
        base.destroy();
    }

    public override IStoneGfx? clone()
    {
        var copy = new FlowerGfx();
        copy.setEffect(_effectName);
        copy.setColors(_flowerColors, _removedColors);
        copy.beginCreate();
        copyArmatuteState(copy);
        return copy;
    }

    /// <summary>Bones count from 1.</summary>
    static string boneOf(int place) => FormattableString.Invariant($"{place + 1}");

    static DisplayObject viewOf(ArmaturePoolObject blossom) => (DisplayObject)blossom.armature.display;
}
