using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ContentBuild.Sound;

namespace ContentBuild;

/// <summary>Turns the sources of everything seen and heard into what the game loads.</summary>
static class Program
{
    const string Usage = """
        ContentBuild sound SOURCES OUTPUT [ID...]    writes ID.wav into the folder OUTPUT; without an id, every sound
        ContentBuild sound SOURCES --hash [ID...]    prints id, length and SHA-256 of the samples instead
        """;

    static int Main(string[] args)
    {
        if (args is not ["sound", var sources, var output, .. var ids])
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        try
        {
            foreach (var line in BuildSound(sources, output, ids))
                Console.WriteLine(line);
            return 0;
        }
        catch (AggregateException several)
        {
            return Report(several.InnerExceptions);
        }
        catch (Exception one)
        {
            return Report([one]);
        }
    }

    static IEnumerable<string> BuildSound(string sources, string output, string[] ids)
    {
        var book = SoundBook.Read(sources);
        if (output == "--hash")
            return book.Render(ids).Select(static r => $"{r.Id} {r.Frames} {r.Hash}");
        Directory.CreateDirectory(output);
        book.Render(ids).ForAll(r => File.WriteAllBytes(Path.Combine(output, r.Id + ".wav"), r.ToWav()));
        return [];
    }

    static int Report(IEnumerable<Exception> faults)
    {
        foreach (var fault in faults)
            Console.Error.WriteLine(fault is ContentException or IOException ? fault.Message : fault);
        return 1;
    }
}
