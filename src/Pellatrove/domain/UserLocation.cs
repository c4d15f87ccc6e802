using pellatrove.domain.answers;
using pellatrove.location;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>What the player has done at a location of the map.</summary>
public class UserLocation : IParse
{
    public UserLocation(ValueMap data) => parse(data);

    public virtual int location { get; set; }
    public virtual bool opened { get; private set; }
    public virtual int medal { get; private set; }

    /// <summary>Whoever lives there has come out once.</summary>
    public virtual bool locationShowed { get; private set; }

    /// <summary>An empty one for a location that this version's map lacks.</summary>
    public virtual LocationData locationData { get; private set; }

    public virtual string? postingMessage => locationData.postingMessage;

    /// <summary>The day, as the server writes it.</summary>
    public virtual string? added { get; private set; }

    /// <summary>The player has emptied the letter box.</summary>
    public virtual bool mailboxRewarded { get; private set; }

    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        location = data.integer("location");
        opened = data.flag("opened");
        medal = data.integer("medal");
        locationShowed = data.flag("catShowed");
        added = data.text("added");
        mailboxRewarded = data.flag("mailboxRewarded");
        // Whoever has won the last level waits in a location that doesn't exist yet.
        locationData = LocationManager.getAllLocationData().GetValueOrDefault(location) ?? new LocationData();
    }
}
