namespace pellatrove.net.methods;

/// <summary>Opens a location.</summary>
public class MethodLocationOpen(int location) : LocationMethod("location.open", location);
