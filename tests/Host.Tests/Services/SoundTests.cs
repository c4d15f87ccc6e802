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
            var music = sound.NewChannel();
            music.Clip = Clip.Read(Wav.Constant(8000, frames: 1000));
            music.Loop = true;
            music.Volume = 0.5f;
            music.Play();
            var effects = sound.NewChannel();
            effects.PlayOnce(Clip.Read(Wav.Constant(1000, frames: 4000))!);
            effects.PlayOnce(Clip.Read(Wav.Constant(2000, frames: 4000))!, 0.25f);

            // The music alone, longer than its clip, after the effects have ended.
            Assert.True(Wait.Until(() => Output().Count(static s => Near(s, 4000)) > 10000));
            Assert.Contains(Output(), static s => Near(s, 4000 + 1000 + 500));

            sound.Paused = true;
            var paused = Output().Length;
            Assert.True(Wait.Until(() => Output().Length > paused + 20000));
            Assert.Equal(0, Output()[^1]);
            sound.Paused = false;
            Assert.True(Wait.Until(() => Near(Output()[^1], 4000)));

            sound.StopAll();
            var stopped = Output().Length;
            Assert.True(Wait.Until(() => Output().Length > stopped + 20000));
            Assert.Equal(0, Output()[^1]);
        }

        static bool Near(short sample, int value) => Math.Abs(sample - value) < 20;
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

    short[] Output()
    {
        using var file = new FileStream(_output, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length / 2 * 2];
        file.ReadExactly(bytes);
        return MemoryMarshal.Cast<byte, short>(bytes).ToArray();
    }
}
