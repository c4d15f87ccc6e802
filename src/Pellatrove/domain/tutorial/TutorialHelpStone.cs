using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>The place of a stone in a swipe that is shown.</summary>
public class TutorialHelpStone : ITutorialRecord
{
    public int x, y;

    public TutorialHelpStone() { }

    public TutorialHelpStone(ValueMap map) => parse(map);

    public void parse(ValueMap map) => (x, y) = (map.integer("x"), map.integer("y"));
}
