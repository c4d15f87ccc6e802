using System.IO;
using System.IO.Compression;
using System.Text;
using pellatrove.loader.nativeLoaders;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using Platform;
using vantex.events;
using Xunit;

namespace pellatrove.loader;

public class NetworkLoadingItemTests
{
    readonly List<string> _news = [];

    [Theory]
    [InlineData("http://a/b.c/photo.PNG?v=1.zip", "image")]
    [InlineData("http://a/pack.zip?v=2", "binary")]
    [InlineData("http://a/music.mp3", "sound")]
    [InlineData("http://a/table.json?v=1", "text")]
    [InlineData("jpg", "image")]
    public void The_name_tells_what_a_file_holds(string url, string type) =>
        Assert.Equal(type, NetworkLoadingItem.guessType(new RequestData(url)));

    [Fact]
    public void Forms_and_texts_are_sent_and_packed_answers_opened()
    {
        using var test = new LoadingFixture();
        test.web.Answer = static (_, body) =>
        {
            var answer = new MemoryWebCall { Bytes = packed("sent " + Encoding.UTF8.GetString(body!)) };
            answer.Headers["Content-Encoding"] = "gzip";
            return answer;
        };

        send(new RequestData("http://a/api") { data = new ValueMap { ["lv"] = 3.0, ["won"] = true, ["none"] = null, ["text"] = "a b" } });
        send(new RequestData("http://a/api") { data = """{"a":1}""" });

        Assert.Equal(["sent lv=3&won=True&none=&text=a+b", """sent {"a":1}"""], _news);
    }

    [Fact]
    public void Only_a_download_that_stands_still_is_given_up()
    {
        using var test = new LoadingFixture();
        var call = new MemoryWebCall { Done = false, Progress = 0 };
        test.web.Answer = (_, _) => call;
        var item = begin(new RequestData("http://a/b?token=T0K3N"));
        for (var half = 1; half <= 4; half++)
        {
            seconds(15);
            call.Progress = half / 5f;
        }
        Assert.Empty(_news);

        seconds(21);
        Assert.Equal(["[NETWORK] : Timeout error for http://a/b?token=***"], _news);
        Assert.True(call.Disposed && item.isLoaded);
    }

    [Fact]
    public void Nobody_hears_of_what_was_removed()
    {
        using var test = new LoadingFixture();
        var call = new MemoryWebCall { Done = false };
        test.web.Answer = (_, _) => call;
        var source = new NativeNetworkLoader("test");
        Assert.False(source.hasLib("http://a"));
        source.start(1);
        var (first, second) = (source.addLoadItem(new RequestData("http://a")), source.addLoadItem(new RequestData("http://a")));
        listen(first);
        seconds(1);
        Assert.True(first.isLoading && !second.isLoading);

        source.removeItem(first);
        call.Done = true;
        seconds(1);

        Assert.Empty(_news);
        Assert.True(call.Disposed && second.isLoaded);
    }

    void send(RequestData request)
    {
        begin(request);
        seconds(0.1f);
    }

    ILoadingItem begin(RequestData request)
    {
        var source = new NativeNetworkLoaderImpl("test");
        var item = source.addLoadItem(request);
        listen(item);
        item.id = "call";
        source.loadNow("call");
        return item;
    }

    void listen(ILoadingItem item)
    {
        item.addEventListener(Event.COMPLETE, _ => _news.Add((string)item.content!));
        item.addEventListener(ErrorEvent.ERROR, e => _news.Add(((ErrorEvent)e).text));
    }

    static void seconds(float time)
    {
        for (var end = Clock.SinceStart + time; Clock.SinceStart < end;) Host.Step();
    }

    static byte[] packed(string text)
    {
        var bytes = new MemoryStream();
        using (var pack = new GZipStream(bytes, CompressionMode.Compress))
            pack.Write(Encoding.UTF8.GetBytes(text));
        return bytes.ToArray();
    }
}
