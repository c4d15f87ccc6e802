using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.loader;
using pellatrove.misc;
using Platform;
using quorlin;
using quorlin.display;
using quorlin.utils;
using Xunit;

namespace pellatrove.sound;

public sealed class SoundManagerTests : IDisposable
{
    const float FRAME = 1 / 60f;

    /// <summary>What a fade-in or fade-out does in a frame and a bit.</summary>
    const float QUICK = 0.1f, SLOW = 0.03f;

    readonly SoundManager _sounds;
    readonly CoreLoader _loader;
    readonly List<IClip> _played = [];

    public SoundManagerTests()
    {
        Host.Start(HostMode.Headless);
        _ = new Quorlin(new Sprite());
        new Node("services").Add<RoutineScheduler>();
        ApplicationConfig.getInstance().init(new ValueMap { ["mobile"] = true });
        Host.Shipped = ship();
        _loader = new CoreLoader();
        _loader.loadFieldSound();
        _loader.loader.start();
        _sounds = new SoundManager();
        _sounds.init();
        waitUntil(() => _loader.levelSoundReady);
        // The first sound opens the channel.
        _sounds.playSound("12_swap");
        waitUntil(static () => ((SilentSound)Host.Sound).Channels.Count > 0);
        channel.PlayedOnce += (clip, _) => _played.Add(clip);
    }

    /// <summary>The one that was made last.</summary>
    static SilentChannel channel => ((SilentSound)Host.Sound).Channels[^1];

    public void Dispose()
    {
        Quorlin.current!.dispose();
        SingletonManager.getInstance().destroyAllSingletons();
        AssetManager.reset();
        Host.Reset();
    }

    [Fact]
    public void A_sound_is_heard_once_at_a_time_and_leaves_the_memory_until_it_is_needed_again()
    {
        for (var i = 0; i < 3; i++) _sounds.playSound("sand");
        run(0.1f);
        Assert.Single(_played);

        run(200);
        _sounds.playSound("sand");
        run(299);
        Assert.NotNull(AssetManager.getSound("sand"));
        run(2);
        Assert.Null(AssetManager.getSound("sand"));
        Assert.NotNull(AssetManager.getSound(Sounds.SWAP));

        _sounds.playSound("sand");
        run(0.1f);
        Assert.Equal(3, _played.Count);
        Assert.NotSame(_played[0], _played[2]);
        Assert.Empty(Host.Faults);

        _loader.unloadFieldSound();
        _sounds.playSound("sand");
        _sounds.playSound(Sounds.INKWELL_DESTROY);
        run(0.1f);
        Assert.Equal(3, _played.Count);
        Assert.Contains("Sound not found: sand", Assert.Single(Host.Faults));
    }

    [Fact]
    public void Sounds_that_were_given_up_are_still_to_be_loaded()
    {
        _loader.loader.removeAll();
        _loader.unloadFieldSound();
        foreach (var isGivenUp in (bool[])[true, false])
        {
            _loader.loadFieldSound();
            if (isGivenUp) _loader.loader.removeAll();
            run(1);
            Assert.Equal(!isGivenUp, _loader.levelSoundReady);
        }
    }

    [Fact]
    public void Music_is_silent_while_jingles_play()
    {
        _sounds.playMusic("music");
        waitUntil(() => channel.Playing);
        var music = channel;
        Assert.Equal(0.8f, music.Volume);
        var (time, ended) = (0f, new List<string>());

        play("a");
        at(0.1f, 0.4f, QUICK);
        at(0.2f, 0, QUICK);
        at(0.5f, 0, 0);
        play("b");
        Assert.Equal((false, true), (_sounds.hasPlayingOneOfSoundsNow(["a"]), _sounds.hasPlayingOneOfSoundsNow(["a", "b"])));
        at(1.5f, 0, 0);
        at(2.4f, 0, 0);
        Assert.Equal(["a 1.5"], ended);
        at(2.9f, 0.4f, SLOW);
        at(3.4f, 0.8f, 0);
        Assert.Equal(["a 1.5", "b 2.5"], ended);
        Assert.True(music.Playing);

        void play(string id) => _sounds.playJingle(id, () => ended.Add(FormattableString.Invariant($"{id} {time:0.0}")));

        void at(float moment, float volume, float tolerance)
        {
            for (; time < moment - FRAME / 2; time += FRAME) Host.Step(FRAME);
            Assert.InRange(music.Volume, volume - tolerance, volume + tolerance);
        }
    }

    [Fact]
    public void Each_music_follows_the_one_before()
    {
        _sounds.playMusic("music");
        waitUntil(() => channel.Playing);
        var first = channel;
        _sounds.playMusic("other");
        run(0.1f);
        _sounds.playMusic("music");
        run(1);
        Assert.True(first.Playing);
        Assert.Equal(0.8f, first.Volume);

        _sounds.stopMusic("music", fade: true);
        run(0.3f);
        Assert.False(first.Playing);
        Assert.Null(AssetManager.getSound("music"));
        _sounds.playMusic("music");
        _loader.loader.removeAll();
        run(1);
        Assert.False(first.Playing);
        _sounds.playMusic("music");
        waitUntil(() => first.Playing);
    }

    [Fact]
    public void The_player_can_switch_music_and_sound_off()
    {
        _sounds.musicEnable = false;
        _sounds.playMusic("music");
        _sounds.soundEnable = false;
        _sounds.playSound("sand");
        var isOver = false;
        _sounds.playJingle("a", () => isOver = true);
        run(0.5f);
        Assert.True(isOver);
        Assert.Empty(_played);

        var next = new SoundManager();
        next.init();
        Assert.Equal((false, false), (next.musicEnable, next.soundEnable));
        next.playMusic("music");
        next.musicEnable = true;
        waitUntil(() => channel.Playing);
        Assert.Equal(0, LocalData.getInstance().getInt(LocalData.MUSIC_TOGGLE));
    }

    static void run(float seconds)
    {
        for (; seconds > FRAME / 2; seconds -= FRAME) Host.Step(FRAME);
    }

    /// <summary>Files are read beside the frames.</summary>
    static void waitUntil(Func<bool> condition) => Patience.Until(condition, static () => Host.Step(FRAME), frames: 100);

    static MemoryShippedFiles ship()
    {
        var files = new MemoryShippedFiles();
        files.Add("Embed/embed_resources.json", """
            {"sound/field_core_sounds.zip":{"type":"library","resource_path":"sounds/",
                "files":{"sand.mp3":"sand","12_swap.mp3":"12_swap","a.mp3":"a","b.mp3":"b"}},
             "sound/music.mp3":{"type":"file","resource_path":"sounds/music"},
             "sound/other.mp3":{"type":"file","resource_path":"sounds/other"}}
            """);
        foreach (var (name, seconds) in new[] { ("sand", 0.1), ("12_swap", 0.1), ("a", 1.5), ("b", 2), ("music", 5), ("other", 5) })
            files.Add($"sounds/{name}.wav", Wav.Constant(0, (int)(seconds * Wav.Rate)));
        return files;
    }
}
