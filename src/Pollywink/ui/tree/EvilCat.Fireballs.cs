using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.game;
using pellatrove.game.events;
using pellatrove.misc;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using quorlin.display;
using vantex.geom;

namespace pollywink.ui.tree;

/// <remarks>This part throws the fireballs.</remarks>
public partial class EvilCat
{
    /// <summary>Seconds from one fireball to the next.</summary>
    public const float DELAY_FIREBALL = 0.3f;

    /// <summary>Seconds for each unit of the way.</summary>
    public const float SPEED_FIREBALL = 0.002f;

    const string FIREBALL = "EvilFireBall", BURN = "evil_effect";

    /// <summary>Those that haven't landed.</summary>
    readonly List<Fireball> _fireballs = [];

    public virtual void startCreatingFireballs()
    {
        _blackCat!.gotoAndPlay(EvilCatAnimationBlack.CICLE, 0);
        foreach (var (key, target) in _listObjects)
        {
            var clip = create<RigwellAnimationClip>(FIREBALL);
            clip.gotoAndPlay(BURN, 0);
            _fireballs.Add(_directionTo ? new(key, hand, () => placeOf(target), clip) : new(key, () => placeOf(target), hand, clip));
        }
        foreach (var (number, ball) in _fireballs.Index()) Delayed.call1(number * DELAY_FIREBALL, launch, ball);
        if (_fireballs.Count == 0) allFireBallsAreCompleted();
    }

    /// <summary>What they fly to has moved.</summary>
    public virtual void updateFireballTweens()
    {
        foreach (var ball in _fireballs.Where(static ball => ball.clip.parent != null)) ball.progress = ball.progress;
    }

    public virtual void fireballTween_startHandler(string key)
    {
        tell(EvilCatEvent.EVIL_CAT_STAR_START, key);
        _soundManager.playSound(Sounds.EVIL_CAT_MAGIC);
    }

    public virtual void fireballTween_completeHandler(string key)
    {
        tell(EvilCatEvent.EVIL_CAT_STAR_COMPLETE, key);
        if (_fireballs.Find(ball => ball.key == key) is not { } landed) return;

        _fireballs.Remove(landed);
        landed.clip.removeFromParent(true);
        if (_fireballs.Count == 0) allFireBallsAreCompleted();
    }

    void launch(Fireball ball)
    {
        _container.addChildAt(ball.clip, 0);
        fireballTween_startHandler(ball.key);
        ball.progress = 0;
        TweenLite.to(ball, ball.length * SPEED_FIREBALL, new TweenLiteVars()
            .prop(nameof(ball.progress), 1).ease(Linear.easeNone).onCompleteWParams(fireballTween_completeHandler, ball.key));
    }

    Point hand() => placeOf(_blackCat!.getBoneSlot(EvilCatAnimationBlack.BALL_POSITION) ?? _blackCat);

    Point placeOf(DisplayObject thing) => _container.globalToLocal(thing.localToGlobal(new Point(0, 0)));

    void tell(string news, string key) => dispatchEvent(new EvilCatEvent(news, new ValueMap { ["catId"] = key }));
}
