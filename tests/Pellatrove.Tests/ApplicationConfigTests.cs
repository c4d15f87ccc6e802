using pellatrove.misc;
using Xunit;

namespace pellatrove;

public sealed class ApplicationConfigTests : IDisposable
{
    readonly ApplicationConfig _config = ApplicationConfig.getInstance();

    public void Dispose() => _config.destroy();

    [Fact]
    public void Parameters_are_read_whatever_their_form()
    {
        Assert.True(_config is { isMobile: false, serverVersion: "unknown", mode: "PROD", actualBundleVersion: 1, token: null, serverLang: "null" });

        _config.init(JsonExtension.jsonToDictionary("""
            {"mobile":"TRUE","music":1,"admin":1,"isEditor":"1","testAB":2.9,"played":"7","version":12,"mode":"qa","serverVersion":"",
            "actualBundleVersion":"new","relativeGames":"{\"a\":{\"enabled\":true}}"}
            """)!);

        Assert.True(_config is
        {
            isMobile: true, music: false, isAdmin: true, isEditor: false, testAB: 2, played: 7, version: "12", mode: "QA",
            serverVersion: "unknown", actualBundleVersion: 0, relativeGames.Count: 1,
        });
    }

    [Fact]
    public void Addresses_change_with_the_files()
    {
        _config.init(new ValueMap { ["resources"] = "http://game/", ["version"] = "5", ["staticVersion"] = "6" });
        Assert.Equal("http://game/a.zip?v=5", _config.getFullPath("a.zip"));

        _config.versionsFactory.setConfiguration(new ValueMap { ["a.zip"] = 12.0, ["static_files.json"] = "7" });

        Assert.Equal("http://game/a.zip?v=12", _config.getFullPath("a.zip"));
        Assert.Equal("http://game//a.zip?v=5", _config.getFullPath("/a.zip"));
        Assert.Equal("http://game/static_files.json?v=6", _config.getFullPathVersionsJson("static_files.json"));
    }
}
