using System.Net.Http;
using System.Threading;

namespace Platform;

/// <summary>The real web.</summary>
public sealed class HttpWeb : IWeb
{
    // Only the callers know how long they will wait.
    static readonly HttpClient _client = new(new SocketsHttpHandler { UseCookies = false, PooledConnectionLifetime = TimeSpan.FromMinutes(2) })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public IWebCall Get(string url) => new HttpCall(_client, url, null, null);

    public IWebCall Post(string url, byte[] body, IDictionary<string, string>? headers = null)
    {
        // Copied, because the caller may go on with its own while the request is prepared.
        var all = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase) { ["Content-Type"] = "application/x-www-form-urlencoded" };
        foreach (var (name, value) in headers ?? new Dictionary<string, string>())
            all[name] = value;
        return new HttpCall(_client, url, body, all);
    }

    public IWebCall PostForm(string url, WebForm form)
    {
        var boundary = Guid.NewGuid().ToString("N");
        var headers = new Dictionary<string, string> { ["Content-Type"] = $"multipart/form-data; boundary={boundary}" };
        return new HttpCall(_client, url, form.ToParts(boundary), headers);
    }
}
