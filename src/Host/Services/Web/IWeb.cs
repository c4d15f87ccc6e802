namespace Platform;

/// <summary>Sends web requests. A wrong address is an error of the call, never an exception.</summary>
public interface IWeb
{
    IWebCall Get(string url);

    /// <summary>The body counts as URL-encoded form data unless the headers say otherwise.</summary>
    IWebCall Post(string url, byte[] body, IDictionary<string, string>? headers = null);

    /// <summary>Sends the form in several parts, with the headers that this needs and no others.</summary>
    IWebCall PostForm(string url, WebForm form);
}
