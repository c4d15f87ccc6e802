using System.Threading;
using GameServer;
using Platform;

namespace pellatrove.net;

/// <summary>The real web, for games whose clock waits for it: then an answer takes the same number of frames on every computer.</summary>
sealed class PatientWeb(Server server) : IWeb
{
    static readonly TimeSpan PATIENCE = TimeSpan.FromSeconds(20);

    readonly HttpWeb _web = new();
    readonly List<Call> _calls = [];

    public IWebCall Get(string url) => keep(_web.Get(url));

    public IWebCall Post(string url, byte[] body, IDictionary<string, string>? headers = null) => keep(_web.Post(url, body, headers));

    public IWebCall PostForm(string url, WebForm form) => keep(_web.PostForm(url, form));

    /// <summary>Returns when all answers are there but those that the server holds back.</summary>
    public void wait()
    {
        if (!SpinWait.SpinUntil(isQuiet, PATIENCE)) throw new TimeoutException($"{_calls.Count} calls, {server.Held} held");
    }

    bool isQuiet()
    {
        _calls.RemoveAll(static call => call.Done || call.isGivenUp);
        return _calls.Count == server.Held && server.Working <= server.Held;
    }

    Call keep(IWebCall call)
    {
        _calls.Add(new Call(call));
        return _calls[^1];
    }

    /// <summary>The server may learn later than the game that a call was given up.</summary>
    sealed class Call(IWebCall call) : IWebCall
    {
        public bool isGivenUp { get; private set; }
        public bool Done => call.Done;
        public float Progress => call.Progress;
        public string? Error => call.Error;
        public byte[] Bytes => call.Bytes;
        public string Text => call.Text;
        public IReadOnlyDictionary<string, string> Headers => call.Headers;

        public void Dispose()
        {
            isGivenUp = true;
            call.Dispose();
        }
    }
}
