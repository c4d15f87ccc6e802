using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>An arrow that points at something in a lesson.</summary>
public class TutorialActionArrowData : ITutorialRecord
{
    /// <summary>The side on which the arrow stands, by the name of a direction on the board; none for no arrow.</summary>
    public string? direction;

    public float scale = 1;

    /// <summary>Where it points, from the thing that it points at.</summary>
    public int pX, pY;

    /// <summary>It points at a cell of the board.</summary>
    public bool cellPivot;

    public virtual void parse(ValueMap map)
    {
        direction = map.text("direction");
        (pX, pY) = (map.integer("pX"), map.integer("pY"));
        cellPivot = map.flag("cellPivot");
    }
}
