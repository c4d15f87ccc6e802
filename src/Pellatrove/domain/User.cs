using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The player's profile.</summary>
[NotBuiltYet]
public class User
{
    /// <summary>None when the player has not come so far.</summary>
    public virtual UserLevel? findLevel(int level) => null;

    public virtual UserLives lives { get; } = new();

    /// <summary>Whether the player wants to see the scenes of the story.</summary>
    public virtual bool showStoryline => false;

    /// <summary>The highest level that is open.</summary>
    public virtual int findLastLevel() => 1;

    /// <summary>The number of the last location to which the player has come.</summary>
    public virtual int findLastOpenedLocation() => 1;

    /// <summary>Takes over what an answer of the server says about the player.</summary>
    public virtual void updateData(ValueMap? response)
    {
    }

    /// <summary>Takes over the result of a level, and answers the player's record of it.</summary>
    public virtual UserLevel? updateLevel(ValueMap? ended) => null;
}
