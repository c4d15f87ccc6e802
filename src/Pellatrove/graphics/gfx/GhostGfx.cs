using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.graphics.layers;
using pellatrove.misc;
using pellatrove.sound;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>A ghost that sits among the stones. At level 2 it is chained, until a key opens its lock.</summary>
public class GhostGfx : ArmatureMultilevelGfx
{
    public const string GRAPGHICS_PID = "ghostItem";
    public const string ANIM_IDLE = "ghostIdle";
    public const string ANIM_IDLE_LVL2 = "ghostIdle_2";
    public const string ANIM_IDLE_1 = "ghostIdleActive1";
    public const string ANIM_IDLE_2 = "ghostIdleActive2";
    public const string ANIM_APPEAR = "ghostPortalOut";
    public const string ANIM_DISAPPEAR = "ghostPortalIn";
    public const string ANIM_DESTROY = "ghostDestroy";
    public const string ANIM_DESTROY_LVL2 = "ghostDestroy_2";

    /// <summary>It has time for its pranks.</summary>
    protected bool _canPlayActiveIdle = true;

    /// <summary>It comes to rest after what it does now.</summary>
    protected bool _canPlayIdle;

    /// <summary>A goal still wants it: it flies there instead of dying.</summary>
    protected bool _isCollected;

    protected Action<GameStone>? _onDissaperingCompleted;
    protected GameStone? _ghostStoneDissapearingArg;
    protected GameStone? _ghostStone;

    public override string defaultLayer => LayersSortOrder.LAYER_FIELD_STONE_GHOST;
    public override bool isConstantLayer => false;

    bool isChained => _level >= 2;

    public virtual void setGhostStone(GameStone stone) => _ghostStone = stone;

    public override void beginCreate()
    {
        setGfx(GRAPGHICS_PID, true, null);
        base.beginCreate();
        _canPlayIdle = true;
        animateIdle();
    }

    public virtual void animateIdle() => start(isChained ? ANIM_IDLE_LVL2 : ANIM_IDLE);

    // Pranks

    public override double playEffect()
    {
        if (!_canPlayActiveIdle || isChained || _armatureObj == null) return 0;

        var prank = randomActiveIdle();
        _canPlayIdle = true;
        play(prank, activeIdleCompleted);
        soundIdle(prank);
        return _armatureObj.armature.animation.lastAnimationState.realTotalTime;
    }

    protected static string randomActiveIdle() => Random.Shared.NextDouble() < 0.5 ? ANIM_IDLE_1 : ANIM_IDLE_2;

    public virtual void activeIdleCompleted()
    {
        if (_canPlayActiveIdle) animateIdle();
    }

    // Portals

    public virtual void animateAppearing()
    {
        (_canPlayActiveIdle, _canPlayIdle) = (false, true);
        gotoAndStop(ANIM_APPEAR, 0);
        Delayed.call0(0, _animateAppearingInternal);
    }

    public virtual void _animateAppearingInternal()
    {
        play(ANIM_APPEAR, animateAppearing_completedHandler);
        soundAppear();
    }

    public virtual void animateAppearing_completedHandler()
    {
        if (_canPlayIdle) animateIdle();
        _canPlayActiveIdle = true;
    }

    public virtual void animateDisappearing(GameStone ghostStone, Action<GameStone>? onDissaperingCompleted)
    {
        (_canPlayActiveIdle, _canPlayIdle) = (false, false);
        (_ghostStoneDissapearingArg, _onDissaperingCompleted) = (ghostStone, onDissaperingCompleted);
        soundDisappear();
        play(ANIM_DISAPPEAR, animateDisappearing_completedHandler);
    }

    public virtual void animateDisappearing_completedHandler() => _onDissaperingCompleted?.Invoke(_ghostStoneDissapearingArg!);

    /// <summary>Plays once. What can't be played is over at once.</summary>
    void play(string animation, Action onComplete)
    {
        if (_armatureObj?.armature is not { } armature || !armature.animation.hasAnimation(animation))
        {
            onComplete();
            return;
        }
        E.unTrigger(armature);
        E.once(armature, AnimationEvent.COMPLETE, onComplete);
        armature.animation.gotoAndPlay(animation, playTimes: 1);
    }

    // Hits

    public override void setFlyEffects(List<FlyToPanelData>? flyEffects) =>
        _isCollected = flyEffects?.Exists(static item => item.requirement?.getStone() == StoneType.GHOST.name) == true;

    /// <summary>A chain is always seen to break.</summary>
    public override bool hasExplodeAnimation() => isChained || GhostController.IS_DEATH_ANIMATION_ENABLED || !_isCollected;

    public override void explode()
    {
        _canPlayActiveIdle = false;
        play(isChained ? ANIM_DESTROY_LVL2 : ANIM_DESTROY, static () => { });
        soundDie();
        base.explode();
    }

    public override void destroyCallback()
    {
        if (_level < 1 || !_canPlayIdle) return;

        animateIdle();
        _canPlayActiveIdle = true;
    }

    public override void destroy()
    {
        Delayed.killCallsTo(_animateAppearingInternal);
        base.destroy();
    }

    public override IStoneGfx? clone() => cloneInto(new GhostGfx());

    // Sounds

    /// <summary>Nobody is haunted who isn't there.</summary>
    public virtual bool isGameActive() => DowntimeController.instance?.isGameActive() == true;

    public virtual void soundIdle(string name)
    {
        if (isGameActive()) playSound(name == ANIM_IDLE_1 ? Sounds.GHOST_IDLE1 : Sounds.GHOST_IDLE2);
    }

    protected static void soundDie() => playSound(Sounds.GHOST_DIE);

    protected static void soundAppear() => playSound(Sounds.GHOST_PORTAL_OUT);

    protected static void soundDisappear() => playSound(Sounds.GHOST_PORTAL_IN);

    static void playSound(string id) => Repository.getInstance().soundManager.playSound(id);
}
