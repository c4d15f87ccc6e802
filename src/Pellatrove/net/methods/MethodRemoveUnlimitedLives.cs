namespace pellatrove.net.methods;

/// <summary>Ends the player's unlimited lives, for developers.</summary>
public class MethodRemoveUnlimitedLives : Method
{
    public MethodRemoveUnlimitedLives() : base("user.removeUnlimitedLives") => _isAdmin = true;
}
