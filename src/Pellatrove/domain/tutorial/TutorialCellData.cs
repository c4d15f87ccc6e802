using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>A cell of the board in a lesson.</summary>
public class TutorialCellData : ITutorialRecord
{
    public const string FIELD_X = "x";
    public const string FIELD_Y = "y";
    public const string FIELD_SHOVED = "shoved";
    public const string FIELD_UNLOCKED = "unlocked";
    public const string FIELD_HAND = "hand";

    public int x, y;

    /// <summary>It isn't dimmed.</summary>
    public bool shoved;

    /// <summary>Its stone can be moved.</summary>
    public bool unlocked;

    /// <summary>What the pointing hand does here; none for no hand.</summary>
    public string? hand;

    public virtual void parse(ValueMap map)
    {
        (x, y) = (map.integer(FIELD_X), map.integer(FIELD_Y));
        (shoved, unlocked) = (map.flag(FIELD_SHOVED), map.flag(FIELD_UNLOCKED));
        hand = map.text(FIELD_HAND);
    }
}
