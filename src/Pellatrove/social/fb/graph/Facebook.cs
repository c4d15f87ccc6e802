using pellatrove.misc;
using Platform;

namespace pellatrove.social.fb.graph;

/// <summary>Speaks to the network through the page that shows the game. Without a page nothing happens, and nobody answers.</summary>
/// <remarks>Most answers are in two parts: what came of it, and what went wrong.</remarks>
public static class Facebook
{
    /// <param name="callback">Learns who is logged in.</param>
    public static void init(string? applicationId, Action<ValueMap?, object?> callback, ValueMap? options = null, string? accessToken = null) =>
        Host.Page?.Call("fbInit", applicationId, callback, options, accessToken);

    /// <summary>Lets the player log in, or allow more.</summary>
    public static void login(Action<object?, object?> callback, ValueMap? options = null) => Host.Page?.Call("fbLogin", callback, options);

    /// <param name="method">What is asked for.</param>
    public static void api(string method, Action<object?, object?> callback, ValueMap? @params = null) =>
        Host.Page?.Call("fbApi", method, callback, @params);

    /// <summary>Opens a window of the network.</summary>
    /// <param name="callback">Gets none when the player has closed it.</param>
    public static void ui(string method, ValueMap data, Action<ValueMap?> callback) => Host.Page?.Call("fbUi", method, data, callback);
}
