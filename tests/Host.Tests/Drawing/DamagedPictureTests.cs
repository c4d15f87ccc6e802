using Xunit;

namespace Platform;

/// <summary>Files that say they are pictures.</summary>
public sealed class DamagedPictureTests : IDisposable
{
    public DamagedPictureTests() => Host.Start(HostMode.Headless);

    public void Dispose() => Host.Reset();

    public static IEnumerable<object[]> Files()
    {
        var whole = Picture.FromPixels(64, 64, [.. Enumerable.Range(0, 64 * 64).Select(static i => new Rgba8((byte)i, (byte)(i * 7), 0))]).ToPng();
        yield return [Array.Empty<byte>()];
        yield return ["not a picture"u8.ToArray()];
        yield return [whole[..(whole.Length / 2)]];
        yield return [Huge(whole, 30_000)];
        yield return [Huge(whole, int.MaxValue)];
    }

    [Theory]
    [MemberData(nameof(Files))]
    public void APlaceholderStandsInAndTheLogNamesTheFile(byte[] file)
    {
        Assert.False(Picture.TryDecode(file, out var picture, "cats/oscar"));

        Assert.Equal((2, 2), (picture.Width, picture.Height));
        Assert.Contains(((MemoryLog)Host.Log).Entries, static e => e.Kind == LogKind.Warning && e.Message.Contains("cats/oscar"));
    }

    /// <summary>Claims another size, with a matching checksum.</summary>
    static byte[] Huge(byte[] png, int side)
    {
        var file = png.ToArray();
        System.Buffers.Binary.BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), side);
        System.Buffers.Binary.BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), side);
        System.Buffers.Binary.BinaryPrimitives.WriteUInt32BigEndian(file.AsSpan(29), Checksum(file.AsSpan(12, 17)));
        return file;
    }

    static uint Checksum(ReadOnlySpan<byte> data)
    {
        var sum = uint.MaxValue;
        foreach (var part in data)
        {
            sum ^= part;
            for (var bit = 0; bit < 8; bit++)
                sum = sum >> 1 ^ ((sum & 1) == 0 ? 0 : 0xEDB88320);
        }
        return ~sum;
    }
}
