using vantex.events;

namespace pellatrove.domain;

/// <summary>How fine the graphics are. Tells with "change" when that is another.</summary>
public class GameQuality : EventDispatcher
{
    public const string HD = "high_quality";
    public const string SD = "low_quality";

    public virtual string quality { get; private set; } = HD;
    public virtual bool isHd => quality == HD;
    public virtual bool isSD => quality == SD;

    public virtual void setQuality(string pQuality)
    {
        if (pQuality == quality) return;
        quality = pQuality;
        dispatchEvent(new Event(Event.CHANGE));
    }
}
