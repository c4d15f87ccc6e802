using pellatrove.social.dev;

namespace pellatrove.social.vk;

/// <summary>Prices and texts know this network; nothing else of it is there.</summary>
public class VkApi : DevApi
{
    public new const string NETWORK_NAME = "VK";

    public override string? network => NETWORK_NAME;
}
