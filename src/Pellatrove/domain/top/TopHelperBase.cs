using pellatrove.domain.answers;
using pellatrove.domain.singleton;
using pellatrove.game.data;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.social;
using vantex.events;

namespace pellatrove.domain.top;

/// <summary>A ranking that is loaded once and then kept. Whenever it can be read it sends "complete".</summary>
public abstract class TopHelperBase : EventDispatcher, ISingleton
{
    /// <summary>It is being loaded.</summary>
    protected bool _process;

    int _loads;

    protected TopHelperBase() => SingletonManager.getInstance().addSingleton(this);

    /// <summary>The player's own place.</summary>
    public virtual LeaderboardUser? userInfo { get; protected set; }

    /// <summary>How many places the player has gone up or down.</summary>
    public virtual int positionChanges { get; protected set; }

    public abstract void destroy();

    /// <summary>Forgets everything, so that it is loaded anew.</summary>
    public virtual void resetCache()
    {
        userInfo = null;
        positionChanges = 0;
        // What is on its way was asked for before.
        _process = false;
        _loads++;
    }

    /// <summary>The player has seen the changes.</summary>
    public virtual void resetPositionChanges()
    {
        positionChanges = 0;
        complete();
    }

    public abstract void completeLoad(ValueMap answer);

    protected void complete() => dispatchEvent(new Event(Event.COMPLETE));

    protected void load(Method question)
    {
        _process = true;
        var number = ++_loads;
        ApiConnector.getInstance().call(question, answer =>
        {
            if (number == _loads) completeLoad(answer);
            else if (!_process) complete();
        });
    }

    /// <summary>Reads what both rankings say about the player.</summary>
    protected void readOwnPlace(ValueMap response)
    {
        positionChanges = response.integer("positionChanges");
        if (response.part("userInfo") is not { } own || own["socialId"] == null) return;
        var player = Repository.getInstance().socialUser;
        userInfo = place(own, nameOf(own, player), player?.photo);
    }

    protected virtual string? nameOf(ValueMap data, SocialUser? profile) => profile?.getFullName();

    protected static LeaderboardUser place(ValueMap data, string? name, string? photo) => new()
    {
        name = name,
        photo = photo,
        avgScore = data.integer("avgScore"),
        totalStars = data.integer("totalStars"),
        position = data.integer("position"),
        socialId = data.text("socialId"),
    };
}
