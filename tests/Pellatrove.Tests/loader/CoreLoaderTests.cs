using pellatrove.assets;
using pellatrove.domain;
using pellatrove.loader.nativeLoaders;
using pellatrove.loader.resourceDecoders;
using pellatrove.locale;
using pellatrove.misc;
using Platform;
using quorlin.textures;
using Xunit;

namespace pellatrove.loader;

public sealed class CoreLoaderTests : IDisposable
{
    const string LANGUAGE = "locale/en.zip", PHOTO = "http://net/1.jpg";

    readonly LoadingFixture _fixture = new();
    readonly CoreLoader _core = new();

    public CoreLoaderTests() => _core.loader.start();

    public void Dispose()
    {
        AssetManager.reset();
        _fixture.Dispose();
    }

    [Fact]
    public void The_game_speaks_the_language_that_came_with_it_when_a_newer_one_is_damaged()
    {
        ApplicationConfig.getInstance().updateParameterValue("lang", "en");
        ApplicationConfig.getInstance().versionsFactory.setConfiguration(new ValueMap { [LANGUAGE] = "2" });
        _fixture.ship(LANGUAGE, "1", Pack.of(("en.json", """
            {"ver":"0.8","id":"en","translations":{"test_hello":"Hello,\\n$1 and $1!","common_bye":"Bye"}}
            """)));
        _fixture.web.Answer = static (_, _) => new MemoryWebCall { Text = "<html>404</html>" };
        var news = new List<string>();
        Repository.getInstance().eventDispatcher.addEventListener(T.LANG_CHANGED, @event => news.Add(@event.type));
        _core.addEventListenerOnLoaderOnComplete(@event => news.Add(@event.type));

        _core.loadLanguage();
        waitUntil(() => news.Contains("complete"));
        run(100);

        Assert.Equal([T.LANG_CHANGED, "complete"], news);
        Assert.False(LocalResourceManager.hasFile(LANGUAGE));
        Assert.False(_core.isNeedLoadLanguage());
        Assert.Equal("Hello,\nAnn and Bob!", T.domainText("test", "hello", ["Ann", "Bob"]));
        Assert.Equal(("Bye", "test_other"), (T.domainText("test", "bye"), T.domainText("test", "other")));
        Assert.Throws<vantex.errors.Error>(() => T.init("""{"ver":"0.9"}""", "fr"));
        Assert.Equal("en", T.currentLang);
    }

    [Fact]
    public void Of_two_languages_chosen_quickly_the_later_one_is_spoken()
    {
        foreach (var code in new[] { "de", "fr" })
            _fixture.ship(T.getPathForLang(code), "1", Pack.of((code + ".json", """{"ver":"0.8"}""")));
        choose("de");
        waitUntil(static () => T.currentLang == "de");

        // The first one is still at hand.
        choose("fr");
        choose("de");
        waitUntil(_core.loader.isFinished);

        Assert.Equal("de", T.currentLang);

        void choose(string code)
        {
            ApplicationConfig.getInstance().updateParameterValue("lang", code);
            _core.loadLanguage();
        }
    }

    /// <summary>Networks in hotels answer everything with a page, until one has logged in.</summary>
    [Theory]
    [InlineData("misc/a.json", false)]
    [InlineData("misc/a.pex", false)]
    [InlineData(CoreLoader.VERSIONS_PATH, true)]
    public void A_web_page_is_no_resource(string path, bool isTable)
    {
        var decoder = isTable ? new VersionDecoder() : path.EndsWith("json") ? new JsonResourceDecoder() : (IResourceDecoder)new StringResourceDecoder();
        _fixture.ship(path, "1", """{"misc/a.json":"<emitter>"}""");
        ApplicationConfig.getInstance().versionsFactory.setConfiguration(new ValueMap { [path] = "2" });
        _fixture.web.Answer = static (_, _) => new MemoryWebCall { Text = "<!DOCTYPE html>\n<HTML><body>Room number?</body></HTML>" };
        var isComplete = false;
        _core.addEventListenerOnLoaderOnComplete(_ => isComplete = true);

        _core.loader.addLib(path, path, decoder, ResourceLoadParams.FORCE_NETWORK);
        waitUntil(() => isComplete);

        Assert.Single(_fixture.web.Asked);
        Assert.NotEqual("2", LocalResourceManager.getVersion(path));
        Assert.False(LocalResourceManager.hasFile(path));
        if (isTable) Assert.Equal("<emitter>", ApplicationConfig.getInstance().versionsFactory.getFileVersion("misc/a.json"));
        else Assert.Contains("emitter", JsonExtension.toJson(AssetManager.getObject(path)));
    }

    /// <summary>Or no level could begin after a failure.</summary>
    [Fact]
    public void The_pictures_of_the_board_are_asked_for_until_they_are_there()
    {
        _fixture.ship(CoreLoader.GFX, "1", Pack.of(("a.png", "")));
        _fixture.ship(CoreLoader.PARTICLE_CONFIG_HORIZONTAL, "1", "wide");
        _fixture.ship(CoreLoader.PARTICLE_CONFIG_VERTICAL, "1", "high");
        _core.loadFieldGfxCore().removeAll();
        run(100);
        Assert.Null(AssetManager.getByName(CoreLoader.GFX));

        var loader = _core.loadFieldGfxCore();
        Assert.False(loader.isFinished());
        waitUntil(loader.isFinished);
        Assert.NotNull(AssetManager.getByName(CoreLoader.GFX));
        Assert.Equal("high", AssetManager.getObject(CoreLoader.PARTICLE_CONFIG_VERTICAL));
        Assert.True(_core.loadFieldGfxCore().isFinished());
    }

    [Fact]
    public void A_photo_is_fetched_once_for_all_who_show_it()
    {
        var (photos, users) = (AvatarCacheLoader.getInstance(), new Users());
        for (var i = 0; i < 3; i++) photos.loadImage(PHOTO, new User(users));
        waitUntil(() => users.Count == 3);
        Assert.Equal([null, null, null], users);

        _fixture.web.Answer = static (_, _) => new MemoryWebCall { Bytes = Pack.DOT };
        for (var i = 0; i < 3; i++) photos.loadImage(PHOTO, new User(users));
        waitUntil(() => users.Count == 6);
        photos.loadImage(PHOTO, new User(users));
        Assert.Equal(7, users.Count);
        Assert.All(users[3..], texture => Assert.Same(users[3], texture));
        Assert.NotNull(users[3]);
        Assert.Equal([(PHOTO, null), (PHOTO, null)], _fixture.web.Asked);
        Assert.Single(photos.getAvatars(10, skipPlayer: true));

        // The player goes to another screen.
        photos.loadImage("http://net/2.jpg", new User(users));
        _core.loader.removeAll();
        Assert.Null(users[7]);
    }

    static void run(int frames)
    {
        for (; frames > 0; frames--) Host.Step();
    }

    static void waitUntil(Func<bool> condition) => Patience.Until(condition, static () => Host.Step(), frames: 100);

    sealed class Users : List<QuorlinTexture?>;

    /// <summary>Notes what it gets; none for a failure.</summary>
    sealed class User(Users users) : IResourceDecoder
    {
        public void decode(object? item, string libId) => users.Add((QuorlinTexture)item!);
        public void failed(string libId) => users.Add(null);
    }
}
