using System.IO;
using System.Net.Http;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Platform;

/// <summary>One request over the network. It runs on other threads and only shows the frame loop how far it is.</summary>
sealed class HttpCall : IWebCall
{
    const int ChunkSize = 16 * 1024;

    /// <summary>Nothing that the game asks for is nearly as long.</summary>
    const int MostBytes = 32 << 20;

    readonly CancellationTokenSource _end = new();
    volatile float _progress;
    volatile bool _done;
    string? _text;
    Encoding _encoding = Encoding.UTF8;

    public HttpCall(HttpClient client, string url, byte[]? body, Dictionary<string, string>? headers) =>
        Task.Run(() => Run(client, url, body, headers));

    public bool Done => _done;
    public float Progress => _progress;
    public string? Error { get; private set; }
    public byte[] Bytes { get; private set; } = [];
    public string Text => _text ??= new StreamReader(new MemoryStream(Bytes), _encoding).ReadToEnd();
    public IReadOnlyDictionary<string, string> Headers { get; private set; } = new Dictionary<string, string>();

    public void Dispose() => _end.Cancel();

    async Task Run(HttpClient client, string url, byte[]? body, Dictionary<string, string>? headers)
    {
        try
        {
            using var request = Prepare(url, body, headers);
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, _end.Token);
            Headers = response.Headers.Concat(response.Content.Headers)
                .ToDictionary(static h => h.Key, static h => string.Join(", ", h.Value), StringComparer.OrdinalIgnoreCase);
            _encoding = EncodingOf(response.Content.Headers.ContentType?.CharSet);
            Bytes = await Receive(response.Content);
            if ((int)response.StatusCode >= 400)
                Error = $"{(int)response.StatusCode} {response.ReasonPhrase}";
        }
        catch (Exception e)
        {
            Error = e.Message;
        }
        _progress = 1;
        _done = true;
    }

    HttpRequestMessage Prepare(string url, byte[]? body, Dictionary<string, string>? headers)
    {
        var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, url);
        if (body != null)
            request.Content = new CountedContent(body, () => Advance(0));
        foreach (var (name, value) in headers ?? [])
        {
            if (!request.Headers.TryAddWithoutValidation(name, value) && request.Content?.Headers.TryAddWithoutValidation(name, value) != true)
                throw new HttpRequestException($"The header {name} can't be sent");
        }
        return request;
    }

    async Task<byte[]> Receive(HttpContent content)
    {
        var length = content.Headers.ContentLength;
        using var source = await content.ReadAsStreamAsync(_end.Token);
        var received = new MemoryStream();
        var chunk = new byte[ChunkSize];
        for (int count; (count = await source.ReadAsync(chunk, _end.Token)) > 0;)
        {
            if (received.Length + count > MostBytes) throw new HttpRequestException("The answer is too long");
            received.Write(chunk, 0, count);
            // Without a length the bar slows down more and more and never quite arrives.
            Advance(received.Length / (float)(length ?? received.Length + 1_000_000));
        }
        return received.ToArray();
    }

    /// <summary>Callers take a progress that stands still for a dead connection, so each chunk moves it, if only by the smallest step.</summary>
    void Advance(float progress) => _progress = MathF.Max(progress, MathF.BitIncrement(_progress));

    static Encoding EncodingOf(string? name)
    {
        try
        {
            return name == null ? Encoding.UTF8 : Encoding.GetEncoding(name.Trim('"'));
        }
        catch (ArgumentException)
        {
            return Encoding.UTF8;
        }
    }

    /// <summary>A body that tells of each chunk it hands over.</summary>
    sealed class CountedContent(byte[] body, Action sent) : HttpContent
    {
        protected override async Task SerializeToStreamAsync(Stream stream, System.Net.TransportContext? context)
        {
            for (var at = 0; at < body.Length; at += ChunkSize)
            {
                await stream.WriteAsync(body.AsMemory(at, Math.Min(ChunkSize, body.Length - at)));
                sent();
            }
        }

        protected override bool TryComputeLength(out long length)
        {
            length = body.Length;
            return true;
        }
    }
}
