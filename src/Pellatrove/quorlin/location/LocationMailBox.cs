using injection;
using pellatrove.domain.mails;
using pellatrove.quorlin.animation;
using pellatrove.tutorial;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pellatrove.quorlin.location;

/// <summary>The letter box of a location, which opens for stars. Only some games have one.</summary>
public class LocationMailBox : Sprite
{
    [Injected] protected ITutorialView _tutorialView;
    [Injected] protected IEventDispatcher _ed;

    protected RigwellAnimationClip _animationClip;
    protected MailBoxInfo? _mailBox;
    protected TextField? _txtStars;
    protected int _curStars, _totalStars;
    protected bool _isEmpty;
    protected int _location;

    public virtual bool isEmpty => _isEmpty;
    public virtual int curStars => _curStars;
    public virtual int totalStars => _totalStars;
    public virtual int location { get => _location; set => _location = value; }

    public virtual void setAnimationClip(RigwellAnimationClip clip) => _animationClip = clip;
    public virtual void setMailBoxInfo(MailBoxInfo? info) => _mailBox = info;
    public virtual void setMailBoxEmptyness(bool isEmpty) => _isEmpty = isEmpty;

    public virtual void setStars(int curStars, int totalStars) =>
        (_curStars, _totalStars) = (Math.Min(curStars, totalStars), totalStars);

    /// <returns>Whether a lesson about it has begun.</returns>
    public virtual bool checkShowTutorial(int endedLevel, Action<int>? scrollMapToLevelAction) => false;

    public virtual void aftreScreenResized(Action<int>? scrollMapToLevelAction) { }
    public virtual void cancelTutorial() { }

    /// <param name="mapMailBox">What the player has touched.</param>
    public virtual void openMailBoxDialog(DisplayObject mapMailBox) { }

    public virtual void openMailBoxNoStarsDialog() { }
    public virtual void setPostponedEndedLevelForCheck(int endedLevel) { }
    public virtual int? popPostponedEndedLevelForCheck() => null;

    /// <summary>Encloses the letter box.</summary>
    public virtual int getTuturialCircleRadius()
    {
        var bounds = _animationClip.bounds;
        return (int)Math.Max(bounds.width / 2, bounds.height / 2);
    }
}
