using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>A swipe that is shown in a lesson.</summary>
public class TutorialActionHelpData : ITutorialRecord
{
    /// <summary>Where it begins.</summary>
    public TutorialHelpStone stone = new();

    /// <summary>Where it goes on.</summary>
    public List<TutorialHelpStone> stones = [];

    public virtual void parse(ValueMap map)
    {
        if (map.part("stone") is { } start) stone.parse(start);
        stones.AddRange(TutorialConfig.all<TutorialHelpStone>(map.items("stones")));
    }
}
