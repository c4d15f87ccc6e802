using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>What else the screen shows while the player does something in a lesson.</summary>
public class TutorialActionCommonData : ITutorialRecord
{
    public bool hints, hidePanels;

    public virtual void parse(ValueMap map) => (hints, hidePanels) = (map.flag("hints"), map.flag("hidePanels"));
}
