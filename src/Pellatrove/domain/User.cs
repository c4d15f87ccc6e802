using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The player's profile.</summary>
[NotBuiltYet]
public class User
{
    /// <summary>None when the player has not come so far.</summary>
    public virtual UserLevel? findLevel(int level) => null;

    /// <summary>Takes over what an answer of the server says about the player.</summary>
    public virtual void updateData(ValueMap? response)
    {
    }

    /// <summary>Takes over the result of a level, and answers the player's record of it.</summary>
    public virtual UserLevel? updateLevel(ValueMap? ended) => null;
}
