namespace Platform;

/// <summary>A web without a network: a function answers, and without one every call fails as if offline.</summary>
public sealed class MemoryWeb : IWeb
{
    /// <summary>Every request so far; a form of several parts has no body here.</summary>
    public List<(string Url, byte[]? Body)> Asked { get; } = [];

    public Func<string, byte[]?, MemoryWebCall>? Answer { get; set; }

    public IWebCall Get(string url) => Ask(url, null);

    public IWebCall Post(string url, byte[] body, IDictionary<string, string>? headers = null) => Ask(url, body);

    public IWebCall PostForm(string url, WebForm form) => Ask(url, null);

    MemoryWebCall Ask(string url, byte[]? body)
    {
        Asked.Add((url, body));
        return Answer?.Invoke(url, body) ?? new MemoryWebCall { Error = "No network" };
    }
}
