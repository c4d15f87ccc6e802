using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>Where the button lies that ends a lesson. Without a place of its own it stays where the layout has it.</summary>
public class SkipSettingsData : ITutorialRecord
{
    public bool socialEnable, landscapeEnable, portraitEnable;

    /// <summary>From the message, while there is one.</summary>
    public int socialX, socialY, landscapeX, landscapeY, portraitX, portraitY;

    public virtual void parse(ValueMap map)
    {
        socialEnable = map.flag("socialEnable");
        landscapeEnable = map.flag("landscapeEnable");
        portraitEnable = map.flag("portraitEnable");
        (socialX, socialY) = (map.integer("socialX"), map.integer("socialY"));
        (landscapeX, landscapeY) = (map.integer("landscapeX"), map.integer("landscapeY"));
        (portraitX, portraitY) = (map.integer("portraitX"), map.integer("portraitY"));
    }
}
