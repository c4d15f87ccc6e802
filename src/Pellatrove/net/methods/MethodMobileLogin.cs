namespace pellatrove.net.methods;

/// <summary>Tells the server who the player is; the answer holds the parameters of the game.</summary>
[NotBuiltYet]
public class MethodMobileLogin() : Method("mobile.login");
