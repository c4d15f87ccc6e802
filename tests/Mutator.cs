using System.Threading;
using Xunit;

/// <summary>Damages a file in the ways in which files get damaged, and sees that its reader stands it.</summary>
static class Mutator
{
    const int SEED = 20;

    static readonly TimeSpan LONGEST = TimeSpan.FromSeconds(10);
    const long MOST_MEMORY = 256 << 20;

    /// <summary>Each damaged copy must be read or refused, soon and without taking much memory.</summary>
    /// <param name="isRefusal">Whether an error is the one that users are meant to see.</param>
    public static void Attack(byte[] file, int copies, Action<byte[]> read, Func<Exception, bool> isRefusal)
    {
        var random = new Random(SEED);
        var refused = 0;
        for (var copy = 0; copy < copies; copy++)
        {
            var damaged = Damage(file, random);
            Exception? error = null;
            var memory = 0L;
            var reading = new Thread(() =>
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                error = Record.Exception(() => read(damaged));
                memory = GC.GetAllocatedBytesForCurrentThread() - before;
            })
            { IsBackground = true };
            reading.Start();

            Assert.True(reading.Join(LONGEST), $"Copy {copy} is never read to its end.");
            Assert.True(error == null || isRefusal(error), $"Copy {copy}: {error}");
            Assert.True(memory < MOST_MEMORY, $"Copy {copy} takes {memory} bytes.");
            refused += error == null ? 0 : 1;
        }
        // Else the damage does nothing, or nothing survives it.
        Assert.InRange(refused, 1, copies - 1);
    }

    /// <summary>A copy with one to three faults.</summary>
    public static byte[] Damage(byte[] file, Random random)
    {
        List<byte> bytes = [.. file];
        for (var faults = random.Next(1, 4); faults > 0 && bytes.Count > 0; faults--)
        {
            var place = random.Next(bytes.Count);
            var length = random.Next(1, 1 + Math.Min(bytes.Count - place, random.Next(2) == 0 ? 8 : 1000));
            switch (random.Next(8))
            {
                case 0: bytes.RemoveRange(place, bytes.Count - place); break;
                case 1: bytes.RemoveRange(place, length); break;
                case 2: bytes.InsertRange(random.Next(bytes.Count), bytes.GetRange(place, length)); break;
                case 3: bytes.InsertRange(place, Enumerable.Repeat(bytes[place], 100_000)); break;
                case 4: bytes[place] ^= (byte)(1 << random.Next(8)); break;
                case 5: bytes[place] = (byte)random.Next(256); break;
                case 6: Fill(bytes, place, Math.Min(length, 4), 0xFF); break;
                case 7: Fill(bytes, place, length, bytes[random.Next(bytes.Count)]); break;
            }
        }
        return [.. bytes];
    }

    static void Fill(List<byte> bytes, int place, int length, byte value)
    {
        for (var i = place; i < place + length; i++) bytes[i] = value;
    }
}
