using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.social.dev;
using pellatrove.social.fb;
using pellatrove.social.ok;
using pellatrove.social.vk;
using pellatrove.social.ym;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>Makes the client of the network in whose page the game lives.</summary>
public static class SocialApiFactory
{
    /// <param name="config">Names the network.</param>
    /// <param name="dispatcher">Sends the client's news.</param>
    public static ISocialApi create(ValueMap? config, Sprite container, IEventDispatcher dispatcher)
    {
        var client = getApiClassInstance(config?.text(ApplicationConfig.NETWORK));
        client.configure(config, container, dispatcher);
        return client;
    }

    /// <summary>A name that nobody knows is no network.</summary>
    public static ISocialApi getApiClassInstance(string? network) => network switch
    {
        FbApi.NETWORK_NAME => new FbApi(),
        OkApi.NETWORK_NAME => new OkApi(),
        VkApi.NETWORK_NAME => new VkApi(),
        YahooMobageApi.NETWORK_NAME => new YahooMobageApi(),
        _ => new DevApi(),
    };
}
