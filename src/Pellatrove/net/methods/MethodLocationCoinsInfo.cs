namespace pellatrove.net.methods;

/// <summary>Asks for the coins that lie in a location.</summary>
public class MethodLocationCoinsInfo(int location) : LocationMethod("location.coinsInfo", location);
