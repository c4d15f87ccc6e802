namespace pellatrove.net.methods;

/// <summary>Takes the coins that lie in a location.</summary>
public class MethodLocationTakeCoins(int location) : LocationMethod("location.takeCoins", location);
