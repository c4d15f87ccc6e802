using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Xunit;

namespace Platform;

public class WebTests : IDisposable
{
    readonly HttpListener _server = new();
    readonly string _url;
    readonly HttpWeb _web = new();

    public WebTests()
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            _url = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }
        _server.Prefixes.Add(_url);
        _server.Start();
    }

    public void Dispose() => _server.Close();

    [Fact]
    public void EachChunkMovesTheProgressWithoutLength()
    {
        using var next = new SemaphoreSlim(0);
        Serve(context =>
        {
            context.Response.SendChunked = true;
            for (var i = 0; i < 5; i++)
            {
                context.Response.OutputStream.Write(new byte[100]);
                context.Response.OutputStream.Flush();
                next.Wait();
            }
        });
        using var call = _web.Get(_url);
        for (var (i, before) = (0, 0f); i < 5; i++, next.Release())
        {
            Assert.True(Wait.Until(() => call.Progress > before));
            Assert.False(call.Done);
            before = call.Progress;
            Assert.InRange(before, 0, 0.99f);
        }
        Assert.Equal((null, 500, 1), (Finish(call).Error, call.Bytes.Length, call.Progress));
    }

    [Fact]
    public void AnswerComesAsItWasSent()
    {
        (string?, string?, string) asked = default;
        Serve(context =>
        {
            asked = (context.Request.Headers["X-Version"], context.Request.ContentType, Body(context.Request));
            context.Response.AddHeader("Content-Encoding", "gzip");
            context.Response.OutputStream.Write([0x1f, 0x8b, 7]);
        });
        var headers = new Dictionary<string, string> { ["X-Version"] = "3", ["Content-type"] = "application/json" };
        using var call = _web.Post(_url, "{\"é\":1}"u8.ToArray(), headers);

        Assert.Null(Finish(call).Error);
        Assert.Equal(("3", "application/json", "{\"é\":1}"), asked);
        Assert.Equal([0x1f, 0x8b, 7], call.Bytes);
        Assert.Equal("gzip", call.Headers["content-encoding"]);
    }

    [Fact]
    public void FormsGoAsTextOrInParts()
    {
        var form = new WebForm();
        form.Add("name", "a b&ü");
        Assert.Equal("name=a+b%26%C3%BC", Encoding.ASCII.GetString(form.ToUrlEncoded()));

        form.Add("log\"", "log.zip", [1, 2, 13, 10, 3]);
        Serve(context =>
        {
            var boundary = context.Request.ContentType!.Split("boundary=")[1];
            var parts = Body(context.Request).Split("--" + boundary);
            context.Response.OutputStream.Write(Encoding.UTF8.GetBytes(string.Join("|", parts.Select(static p => p.Split("\r\n\r\n", 2)[^1]))));
        });
        using var call = _web.PostForm(_url, form);

        Assert.Equal("|a b&ü\r\n|\u0001\u0002\r\n\u0003\r\n|--\r\n", Finish(call).Text);
    }

    [Fact]
    public void FailuresAreErrorsOfTheCall()
    {
        Serve(context =>
        {
            context.Response.StatusCode = 404;
            context.Response.OutputStream.Write("gone"u8);
        });
        using var missing = _web.Get(_url);
        Assert.Equal(("404 Not Found", "gone"), (Finish(missing).Error, missing.Text));

        _server.Stop();
        foreach (var url in new[] { _url, "no address", "", "ftp://127.0.0.1/" })
        {
            using var call = _web.Get(url);
            Assert.False(string.IsNullOrEmpty(Finish(call).Error));
        }
    }

    [Fact]
    public void DisposingEndsTheTransfer()
    {
        var broken = Serve(context =>
        {
            for (context.Response.SendChunked = true; ; Thread.Sleep(1))
                context.Response.OutputStream.Write(new byte[10000]);
        });
        var call = _web.Get(_url);
        Assert.True(Wait.Until(() => call.Progress > 0));
        call.Dispose();
        Assert.True(Wait.Until(() => broken.IsFaulted));
    }

    Task Serve(Action<HttpListenerContext> answer) => Task.Run(() =>
    {
        var context = _server.GetContext();
        answer(context);
        context.Response.Close();
    });

    static string Body(HttpListenerRequest request) => new StreamReader(request.InputStream, Encoding.UTF8).ReadToEnd();

    static IWebCall Finish(IWebCall call)
    {
        Assert.True(Wait.Until(() => call.Done));
        return call;
    }
}
