using dorrel.console;
using pellatrove.domain;
using pellatrove.state;
using quorlin;
using quorlin.display;
using vantex.errors;
using vantex.geom;

namespace pellatrove.ui.map;

/// <summary>Somebody who walks along the road with the player. Only some games have it.</summary>
public class MainCharacterLayer : Sprite, IAnimatable
{
    // Seconds from one idle animation to the next, and until it is tried again.
    public const int INTERVAL_IDLE_MIN = 5, INTERVAL_IDLE_MAX = 10;
    public const int INTERVAL_IDLE_POSTPONE_MIN = 2, INTERVAL_IDLE_POSTPONE_MAX = 3;

    const int NOWHERE = -1;

    /// <summary>Seconds before a walk, and the most on top of them.</summary>
    const float DELAY = 1, MORE_DELAY = 1.5f;

    /// <summary>Where it stood when the player last left the map; 0 before the first time.</summary>
    protected static int _previousCharacterCheckpointId;

    protected MapState _mapState;
    protected User _user;
    protected int _lastUserLevel, _mapLocationLevelMin, _mapLocationLevelMax;
    protected MainCharacterMotionClip? _characterClip;
    protected float _timeAdvancedTotal, _timeToIdle;

    public virtual void initialize(MapState mapState)
    {
        _mapState = mapState;
        _user = Repository.getInstance().user;
        _timeAdvancedTotal = _timeToIdle = 0;
        updateCharacterPosition();
    }

    public virtual MainCharacterMotionClip createCharacterMotionClip() => throw new Error("Override me!");

    // The road

    /// <summary>Goes to the player's level, from where it was the last time.</summary>
    public virtual void updateCharacterPosition()
    {
        _lastUserLevel = _user.findLastLevel();
        _mapLocationLevelMin = _mapState.locations.Append(_mapState.location).Min(static part => part.levelBegin);
        _mapLocationLevelMax = _mapState.locations.Append(_mapState.location).Max(static part => part.levelEnd);
        var checkpoint = findNearestCheckpointId(_mapLocationLevelMin, _mapLocationLevelMax, _lastUserLevel);
        if (checkpoint == NOWHERE)
        {
            Cc.log(ToString() + " there are no checkpoint in this locations!");
            return;
        }
        if (_characterClip == null) addChild(_characterClip = createCharacterMotionClip());
        var from = isImmediateRelocation(checkpoint) ? null : getPointByCheckpointIndex(_previousCharacterCheckpointId);
        if (from != null) translateCharacterViewToThePoint(from, animated: false);
        if (getPointByCheckpointIndex(checkpoint) is { } to) translateCharacterViewToThePoint(to, animated: from != null);
        _previousCharacterCheckpointId = checkpoint;
        Quorlin.current?.juggler.add(this);
    }

    public virtual void translateCharacterViewToThePoint(Point point, bool animated)
    {
        var character = _characterClip!;
        if (animated)
        {
            character.moveTo(point, getRandomDelayBeforeTranslating());
            return;
        }
        (character.x, character.y) = (point.x, point.y);
        character.pickProperOrientation();
    }

    public virtual float getRandomDelayBeforeTranslating() => DELAY + MORE_DELAY * Random.Shared.NextSingle();

    /// <summary>In this layer; none when the picture has no such place, or isn't shown.</summary>
    public virtual Point? getPointByCheckpointIndex(int level) =>
        _mapState.locationView?.findMainCharacterCheckpointHolder(level) is { stage: not null } holder
            ? globalToLocal(holder.localToGlobal(new Point(0, 0)))
            : null;

    /// <summary>The last place on the road that the player has reached, -1 when there is none.</summary>
    public virtual int findNearestCheckpointId(int levelMin, int levelMax, int currentUserLevel)
    {
        if (_mapState.locationView is not { locationMc: not null } location) return NOWHERE;

        for (var level = Math.Min(levelMax, currentUserLevel); level >= levelMin; level--)
            if (location.findMainCharacterCheckpointHolder(level) != null) return level;
        return NOWHERE;
    }

    /// <summary>Whether there is no way that it could have come.</summary>
    public virtual bool isImmediateRelocation(int checkpoint) => _previousCharacterCheckpointId == 0
        || checkpoint == _mapLocationLevelMin || _lastUserLevel > _mapLocationLevelMax;

    // Idle animations

    public virtual void advanceTime(float time)
    {
        _timeAdvancedTotal += time;
        if (_timeAdvancedTotal < _timeToIdle || _characterClip == null) return;

        // It doesn't begin with one.
        if (_timeToIdle > 0 && !_characterClip.playRandomIdle())
            _timeToIdle = _timeAdvancedTotal + between(INTERVAL_IDLE_POSTPONE_MIN, INTERVAL_IDLE_POSTPONE_MAX);
        else
            _timeToIdle = _timeAdvancedTotal + between(INTERVAL_IDLE_MIN, INTERVAL_IDLE_MAX);
    }

    static float between(int least, int most) => least + (most - least) * Random.Shared.NextSingle();

    public override void dispose()
    {
        Quorlin.current?.juggler.remove(this);
        base.dispose();
    }
}
