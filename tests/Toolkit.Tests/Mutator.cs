using System.IO;
using Xunit;

namespace Toolkit.Tests;

/// <summary>Damages files, in the same way for the same seed.</summary>
static class Mutator
{
    const int TIMES = 3000;

    /// <summary>Reads a file in thousands of damaged forms. Each must be taken, or refused as bad data.</summary>
    public static void assertReadOrRefused(byte[] file, Action<byte[]> read)
    {
        var refused = 0;
        for (var seed = 0; seed < TIMES; seed++)
        {
            var error = Record.Exception(() => read(damage(file, seed)));
            Assert.True(error is null or InvalidDataException, $"Seed {seed}: {error}");
            refused += error == null ? 0 : 1;
        }
        Assert.InRange(refused, 1, TIMES - 1);
    }

    static byte[] damage(byte[] file, int seed)
    {
        var random = new Random(seed);
        List<byte> bytes = [.. file];
        for (var times = random.Next(1, 5); times > 0 && bytes.Count > 0; times--)
            damage(bytes, random);
        return [.. bytes];
    }

    static void damage(List<byte> bytes, Random random)
    {
        var at = random.Next(bytes.Count);
        var length = Math.Min(random.Next(1, 40), bytes.Count - at);
        switch (random.Next(6))
        {
            case 0: bytes[at] ^= (byte)(1 << random.Next(8)); break;
            case 1: bytes[at] = (byte)random.Next(256); break;
            case 2: bytes[at] = 0xFF; break;
            case 3: bytes.RemoveRange(at, length); break;
            case 4: bytes.InsertRange(random.Next(bytes.Count), bytes.GetRange(at, length)); break;
            default: bytes.RemoveRange(at, bytes.Count - at); break;
        }
    }
}
