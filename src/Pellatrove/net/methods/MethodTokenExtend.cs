namespace pellatrove.net.methods;

/// <summary>Asks for more time with this login.</summary>
public class MethodTokenExtend() : Method("token.extend");
