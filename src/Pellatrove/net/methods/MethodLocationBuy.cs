namespace pellatrove.net.methods;

/// <summary>Buys a location.</summary>
public class MethodLocationBuy(int location) : LocationMethod("location.buy", location);
