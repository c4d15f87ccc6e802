using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics.effects;
using pellatrove.graphics.layers;
using pellatrove.misc;
using pellatrove.sound;
using quorlin.events;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>
/// A stone that travels along a road. What it is asked to do it does one after the other, and says "complete" when nothing is
/// left.
/// </summary>
public class MotionGfx : ArmatureGfx
{
    public const string MOTION_STONE_COLLECT = "motion_stone_collect";
    public const string MOTION_STONE_IDLE = "motion_stone_idle";
    public const string MOTION_STONE_FINISH = "motion_stone_finish";

    /// <summary>Goes behind the name of a direction when the way there is blocked.</summary>
    public const string BLOCKER = "_blocker";

    const string ARMATURE = "motion";
    const int NO_LEVEL = 999;

    /// <summary>Seconds between two animations.</summary>
    const float BREAK = 0.05f;

    /// <summary>What names of effects add to the names of animations.</summary>
    public static readonly Dictionary<string, string> MOTION_EFFFECT_TO_TYPE = new()
    {
        [StoneEffect.MOTION_1.name] = "_1",
        [StoneEffect.MOTION_2.name] = "_2",
        [StoneEffect.MOTION_3.name] = "_3",
        [StoneEffect.MOTION_4.name] = "_4",
        [StoneEffect.MOTION_5.name] = "_5",
    };

    // Animations by the requests for them: the name of a direction, and what follows it.
    public static readonly Dictionary<string, string> DIRECTIONS_MOVE = initDirrectionMove("");
    public static readonly Dictionary<string, string> DIRECTIONS_MOVE_START = initDirrectionMove("_start");
    public static readonly Dictionary<string, string> DIRECTIONS_MOVE_LINE = initDirrectionMove("_line");
    public static readonly Dictionary<string, string> DIRECTIONS_MOVE_END = initDirrectionMove("_end");
    public static readonly Dictionary<string, string> DIRECTIONS_BLOCKER = initDirrectionMove(BLOCKER);

    static readonly Dictionary<string, string>[] _requests =
        [DIRECTIONS_MOVE, DIRECTIONS_BLOCKER, DIRECTIONS_MOVE_START, DIRECTIONS_MOVE_LINE, DIRECTIONS_MOVE_END];

    protected int _level = NO_LEVEL;

    /// <summary>The levels that it lost the last time.</summary>
    protected int _levelChange;

    /// <summary>The sound for them has been heard.</summary>
    protected bool _playedEat;

    protected string _typePostfix = "";

    /// <summary>The first one plays.</summary>
    protected readonly List<PlayAnimationData> _animationQueue = [];

    static Dictionary<string, string> initDirrectionMove(string postfix) => Direction.NORMAL.ToDictionary(
        direction => direction.name + postfix, direction => $"motion_stone_{direction.name.ToLowerInvariant()}{postfix}");

    public override int level => _level;
    public override string defaultLayer => LayersSortOrder.LAYER_FIELD_STONE_MOTION;
    public override bool hasExplodeAnimation() => true;

    /// <summary>Its level is the way before it, not the hits that it takes: at its finish one is enough.</summary>
    public override bool needSetCurrentLevel => false;

    public override void setEffect(string effectName) => _typePostfix = MOTION_EFFFECT_TO_TYPE.GetValueOrDefault(effectName, "");

    public override void setLevel(int level)
    {
        if (level < _level && _level != NO_LEVEL) (_levelChange, _playedEat) = (_level - level, false);
        _level = level;
    }

    /// <summary>What it is doing, it does to the end.</summary>
    public override void beginCreate()
    {
        if (_animationQueue.Count > 0) return;

        setGfx(ARMATURE + _typePostfix, true, null);
        base.beginCreate();
        gotoAndPlay(MOTION_STONE_IDLE);
    }

    public override void gotoAndPlay(string animationName) => start(animationName + _typePostfix);

    public override void explode() => gotoAndPlay(MOTION_STONE_FINISH);

    // One after the other

    /// <param name="data">The name of a direction, alone or with what follows it, or of an animation.</param>
    public override double playAnimation(PlayAnimationData data)
    {
        data.animId = getAnimId(data.animId);
        if (!existAnimation(data))
        {
            _animationQueue.Add(data);
            if (_animationQueue.Count == 1) playFromQueue();
        }
        return _armatureObj?.armature.animation.lastAnimationState.realTotalTime ?? 0;
    }

    public virtual string getAnimId(string animId) =>
        Array.Find(_requests, requests => requests.ContainsKey(animId))?[animId] ?? animId;

    public virtual bool existAnimation(PlayAnimationData animationData) =>
        animationData.singleInQueue && _animationQueue.Exists(waiting => waiting.animId == animationData.animId);

    public virtual void playFromQueue()
    {
        var animation = _animationQueue[0].animId;
        if (_armatureObj?.armature is not { } armature || !armature.animation.hasAnimation(animation + _typePostfix))
        {
            // It would never end.
            moveComplete();
            return;
        }
        E.once(armature, AnimationEvent.COMPLETE, moveComplete);
        gotoAndPlay(animation);
        if (animation == MOTION_STONE_COLLECT)
        {
            playCollectSound();
            _levelChange = 0;
        }
        else if (DIRECTIONS_BLOCKER.ContainsValue(animation)) playBlockerSound();
    }

    public virtual void moveComplete()
    {
        _animationQueue.RemoveAt(0);
        complete();
    }

    public virtual void complete()
    {
        if (_animationQueue.Count > 0)
        {
            Delayed.call0(BREAK, playFromQueue);
            return;
        }
        Delayed.call0(BREAK, beginCreate);
        dispatchEventWith(Event.COMPLETE);
    }

    public virtual void playCollectSound() => playOnArrival(Sounds.MUSE_MOVE);

    public virtual void playBlockerSound()
    {
    }

    /// <summary>The stone begins to take in its energy a little before that is there.</summary>
    protected void playOnArrival(string id) => Delayed.call1((float)EffectEnergy.PRESTART, playSound, id);

    protected virtual void playSound(string id) => Repository.getInstance().soundManager.playSound(id);

    public override void destroy()
    {
        base.destroy();
        Delayed.killCallsTo(playFromQueue);
        Delayed.killCallsTo(beginCreate);
        Delayed.killCallsTo1(playSound);
        E.unTrigger(this);
    }

    public override IStoneGfx? clone() => cloneInto(new MotionGfx { _typePostfix = _typePostfix });
}
