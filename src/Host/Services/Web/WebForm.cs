using System.IO;
using System.Text;

namespace Platform;

/// <summary>The fields of a form, in the order they were added.</summary>
public sealed class WebForm
{
    readonly List<(string Name, string? FileName, byte[] Content)> _fields = [];

    public void Add(string name, string value) => _fields.Add((name, null, Encoding.UTF8.GetBytes(value)));

    public void Add(string name, string fileName, byte[] content) => _fields.Add((name, fileName, content));

    /// <summary>The text fields as the body of a plain request.</summary>
    public byte[] ToUrlEncoded()
    {
        var texts = _fields.Where(static f => f.FileName == null);
        return Encoding.ASCII.GetBytes(string.Join('&', texts.Select(static f => $"{Encode(f.Name)}={Encode(Encoding.UTF8.GetString(f.Content))}")));

        static string Encode(string text) => Uri.EscapeDataString(text).Replace("%20", "+");
    }

    internal byte[] ToParts(string boundary)
    {
        var body = new MemoryStream();
        foreach (var (name, fileName, content) in _fields)
        {
            var head = fileName == null
                ? $"--{boundary}\r\nContent-Disposition: form-data; name=\"{Quote(name)}\"\r\nContent-Type: text/plain; charset=utf-8\r\n\r\n"
                : $"--{boundary}\r\nContent-Disposition: form-data; name=\"{Quote(name)}\"; filename=\"{Quote(fileName)}\"\r\n"
                    + "Content-Type: application/octet-stream\r\n\r\n";
            body.Write(Encoding.UTF8.GetBytes(head));
            body.Write(content);
            body.Write("\r\n"u8);
        }
        body.Write(Encoding.ASCII.GetBytes($"--{boundary}--\r\n"));
        return body.ToArray();

        static string Quote(string text) => text.Replace("\"", "%22").Replace("\r", "%0D").Replace("\n", "%0A");
    }
}
