using pellatrove.social.dev;

namespace pellatrove.social.ok;

/// <summary>Prices and texts know this network; nothing else of it is there.</summary>
public class OkApi : DevApi
{
    public new const string NETWORK_NAME = "OK";

    public override string? network => NETWORK_NAME;
}
