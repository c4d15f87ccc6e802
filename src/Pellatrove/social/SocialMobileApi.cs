using pellatrove.domain.singleton;
using pellatrove.misc;
using pellatrove.social.fb;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>What a device offers: the social network, and the store beside it. All news of both come from here.</summary>
public partial class SocialMobileApi : SocialFacade, ISingleton
{
    /// <summary>The network's picture of those who have shown none.</summary>
    const string SILHOUETTE = "10354686_10150004552801856_220367501106153455_n.jpg";

    static SocialMobileApi? _instance;

    /// <summary>Before <see cref="configure"/> nobody can log in.</summary>
    FbMobileApi _api = new();

    public SocialMobileApi() => SingletonManager.getInstance().addSingleton(this);

    public static ISocialApi getInstance() => _instance ??= new SocialMobileApi();

    protected override ISocialApi client => _api;

    public override void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null)
    {
        _api.destroy();
        _api = new FbMobileApi();
        _api.configure(parameters, container, dispatcher ?? this);
    }

    public override void destroy()
    {
        _instance = null;
        _api.destroy();
    }

    /// <summary>Leaves out those without a photo.</summary>
    public override List<string> getFriendsUrls(int max) =>
        [.. getAllFriendsInfo(max).Select(static friend => friend.photo).OfType<string>().Where(static photo => photo != "" && !photo.Contains(SILHOUETTE))];
}
