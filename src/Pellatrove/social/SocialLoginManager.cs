namespace pellatrove.social;

/// <summary>Hears when the player logs in to the network, or out of it.</summary>
[NotBuiltYet]
public class SocialLoginManager;
