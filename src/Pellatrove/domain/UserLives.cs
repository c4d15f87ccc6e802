namespace pellatrove.domain;

/// <summary>The player's lives.</summary>
[NotBuiltYet]
public class UserLives
{
    public virtual int lives => 5;
}
