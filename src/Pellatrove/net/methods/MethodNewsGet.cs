/*
 * Builds the news.get call from a network and a news id, which pass through _params into the
 * request map.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks for a piece of news.</summary>
public class MethodNewsGet : Method
{
    public MethodNewsGet(string? network, int newsId) : base("news.get")
    {
        // Replaces the base class's number of tries with MULTI_TRIES.
        _maxTries = MULTI_TRIES;
        setParams(new MethodParams { network = network, newsId = newsId });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        map["newsId"] = _params.newsId;
    }
}
