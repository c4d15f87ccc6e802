using System.Globalization;
using pellatrove.domain;
using pellatrove.misc;

namespace pellatrove.net.apiconnector;

/// <summary>Makes requests of calls to the game server.</summary>
public class RequestFactory
{
    /// <summary>The servers of the games by what their names contain, for logs that are sent before the settings are read. None has one yet.</summary>
    static readonly (string game, string url)[] DEFAULT_URLS =
        [("pollywink", ""), ("pnk", ""), ("quenbyfolk", ""), ("qfamazon", ""), ("dapplewyn", ""), ("dwamazon", ""), ("", "")];

    protected string? _apiUrl;
    protected string? _token;

    /// <summary>There is an address to send to.</summary>
    public bool hasApiUrl => !string.IsNullOrEmpty(_apiUrl);

    /// <param name="url">Ends in "/m3api/".</param>
    public virtual void setApiUrl(string url) => _apiUrl = url;

    public virtual bool hasToken() => !string.IsNullOrEmpty(_token);

    public virtual void setToken(string? token) => _token = token;

    /// <summary>A request that carries a form.</summary>
    public virtual RequestData createRequest(Method method)
    {
        var request = new RequestData(address(method, method.method) + method.getTokenQuery(_token))
        {
            method = method.httpMethod,
            data = createRequestParams(method),
        };
        request.addHeader("X-M3ClientVersion", VersionExtension.clientBuildVersion);
        request.addHeader("X-M3ClientPlatform", PlatformInfo.getSocialPlatform() ?? "");
        if (Repository.getInstance().isMobile)
            request.addHeader("X-M3ClientBundleVersion", VersionExtension.bundleVersion.ToString(CultureInfo.InvariantCulture));
        return request;
    }

    /// <summary>The same when nobody has said yet where the server is.</summary>
    public virtual RequestData createRequestWithDefaults(Method method)
    {
        if (!hasApiUrl)
            _apiUrl = DEFAULT_URLS.First(static row => PlatformInfo.game.Contains(row.game, StringComparison.OrdinalIgnoreCase)).url;
        return createRequest(method);
    }

    /// <summary>A request that carries JSON.</summary>
    public virtual RequestData createJsonRequest(Method method, string networkPrefix)
    {
        var request = new RequestData(address(method, networkPrefix + method.method))
        {
            method = "POST",
            data = method.getParamsAsJSONString(),
        };
        request.addHeader("Content-type", "application/json");
        return request;
    }

    public virtual ValueMap createRequestParams(Method method)
    {
        var form = new ValueMap { ["token"] = _token };
        method.addParamsIntoURLVariables(form);
        return form;
    }

    string address(Method method, string name) => $"{_apiUrl}{method.apiDomain}/{name}";
}
