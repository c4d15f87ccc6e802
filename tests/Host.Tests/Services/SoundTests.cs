using System.IO;
using System.Runtime.InteropServices;
using SDL;
using Xunit;

namespace Platform;

public class SoundTests : IDisposable
{
    readonly string _output = Path.GetTempFileName();

    public void Dispose()
    {
        Host.ResetServices();
        SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DRIVER);
        File.Delete(_output);
    }

    [Fact]
    public void ChannelsAreMixedAndClipsRepeat()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk");
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, _output);
        using (var sound = DeviceSound.OpenOrSilent())
        {
            Assert.IsType<DeviceSound>(sound);
            sound.Paused = true;
            var music = sound.NewChannel();
            music.Clip = Clip.Read(Wav.Constant(8000, frames: 1000));
            music.Loop = true;
            music.Volume = 0.5f;
            music.Play();
            var effects = sound.NewChannel();
            effects.PlayOnce(Clip.Read(Wav.Constant(1000, frames: 4000))!);
            effects.PlayOnce(Clip.Read(Wav.Constant(2000, frames: 4000))!, 0.25f);
            Listen();
            sound.Paused = false;
            Listen();
            sound.Paused = true;
            Listen();
            sound.Paused = false;
            Listen();
            sound.StopAll();
            Listen();
        }
        // The music goes on alone, longer than its clip, after the effects have ended.
        Assert.Equal([0, 4000 + 1000 + 500, 4000, 0, 4000, 0], Heard());
    }

    [Fact]
    public void NothingClicksWhenTheGameIsPutAsideTakenUpAgainAndClosed()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk");
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, _output);
        using (var sound = DeviceSound.OpenOrSilent())
        {
            sound.Paused = true;
            var music = sound.NewChannel();
            music.Clip = Clip.Read(Wav.Constant(8000, frames: 1000));
            music.Loop = true;
            music.Play();
            foreach (var isPaused in (bool[])[false, true, false])
            {
                sound.Paused = isPaused;
                Listen();
            }
        }
        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(_output));
        // A busy computer takes a moment to close the device, in silence.
        Assert.Equal([8000, 0, 8000], Heard().Take(3));
        for (var i = 1; i < samples.Length; i++)
            Assert.InRange(samples[i] - samples[i - 1], -50, 50);
    }

    [Fact]
    public void WithoutDeviceTheGameIsSilent()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "none of these");
        using var sound = DeviceSound.OpenOrSilent();
        var channel = sound.NewChannel();
        channel.Clip = Clip.Read(Wav.Constant(1, frames: 1));
        channel.Play();
        Assert.IsType<SilentSound>(sound);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void PackedSoundIsReadFromAnyPlaceAndRoundItsEnd(int channels)
    {
        // A tone on each channel, of its own pitch.
        const int Frames = 5000;
        var tones = new short[Frames * channels];
        for (var i = 0; i < tones.Length; i++)
            tones[i] = (short)(4000 * Math.Cos(i / channels * (i % channels + 1) * Math.Tau / 100));
        var clip = Clip.Read(ContentBuild.Sound.PackedWav.Write(tones, channels, Wav.Rate))!;
        Assert.Equal((float)Frames / Wav.Rate, clip.Seconds);

        var read = new short[3000 * channels];
        foreach (var start in (int[])[0, 1, 2040, 2041, 3333, 4999])
        {
            clip.Samples!.Read(start, read);
            for (var i = 0; i < read.Length; i++)
                Assert.InRange(read[i] - tones[(start * channels + i) % tones.Length], -400, 400);
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("ID3 this is no WAV file")]
    [InlineData("RIFF....WAVEfmt ")]
    public void OtherFilesAreNoSound(string content)
    {
        Host.Log = new MemoryLog();
        Assert.Null(Clip.Read(System.Text.Encoding.ASCII.GetBytes(content)));
        Assert.Single(((MemoryLog)Host.Log).Entries);
    }

    /// <summary>What the device has written can be measured, but read only when it is closed.</summary>
    void Listen()
    {
        var before = new FileInfo(_output).Length;
        Assert.True(Wait.Until(() => new FileInfo(_output).Length > before + 60_000));
    }

    /// <summary>The loudness of each part that is longer than a moment.</summary>
    List<int> Heard()
    {
        var (parts, last, length) = (new List<int>(), 0, 0);
        foreach (var sample in MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(_output)))
        {
            var loudness = (sample + 20) / 100 * 100;
            length = loudness == last ? length + 1 : 1;
            last = loudness;
            if (length == 2000 && (parts.Count == 0 || parts[^1] != loudness))
                parts.Add(loudness);
        }
        return parts;
    }
}
