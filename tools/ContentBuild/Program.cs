using System.Globalization;
using System.IO;
using ContentBuild.Art;
using ContentBuild.Sound;
using ContentBuild.Views;

namespace ContentBuild;

/// <summary>Turns the sources of everything seen and heard into what the game loads.</summary>
static class Program
{
    const string Usage = """
        ContentBuild build CONTENT OUTPUT            makes what changed, or says what is wrong
        ContentBuild build CONTENT OUTPUT OWN OTHER  the same, and into OTHER what a sibling game with sources of its OWN has besides
        ContentBuild strip CONTENT CLIP PNG [CELLS]  shows a clip moment by moment, on CELLS (3) cells of the board each way
        ContentBuild sheet CONTENT JPEG              shows all drawings
        ContentBuild sound SOURCES OUTPUT [ID...]    writes ID.wav into the folder OUTPUT; without an id, every sound
        ContentBuild sound SOURCES --hash [ID...]    prints id, length and SHA-256 of the samples instead
        """;

    static int Main(string[] args)
    {
        // Numbers are read and written alike whatever language the computer speaks.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        try
        {
            return args switch
            {
                ["build", var content, var output] => Report(new Workshop(content, output).Build()),
                ["build", var content, var output, var own, var other] => BuildBoth(new Workshop(content, output), own, other),
                ["strip", var content, var clip, var png, .. var cells] => ShowStrip(new Content(content), clip, png, cells),
                ["sheet", var content, var jpeg] => Write(jpeg, ContactSheet.ToJpeg(new Gallery(Path.Combine(content, "art")))),
                ["sound", var sources, var output, .. var ids] => BuildSound(sources, output, ids),
                _ => Help(),
            };
        }
        catch (AggregateException several)
        {
            return Report(several.Flatten().InnerExceptions.Select(Describe));
        }
        catch (Exception one)
        {
            return Report([Describe(one)]);
        }
    }

    static int BuildBoth(Workshop workshop, string own, string output)
    {
        var faults = workshop.Build();
        return Report(faults.Count > 0 ? faults : workshop.BuildSibling(own, output));
    }

    static int ShowStrip(Content content, string name, string png, string[] cells)
    {
        var clip = content.Graphics.Clips.FirstOrDefault(c => c.Name == name)
            ?? throw new ContentException("clips", $"there is no {name}");
        return Write(png, new Strip(content.Gallery, clip.Animations).ToPng(cells.Length > 0 ? int.Parse(cells[0]) : 3));
    }

    static int Write(string file, byte[] bytes)
    {
        File.WriteAllBytes(file, bytes);
        return 0;
    }

    static int BuildSound(string sources, string output, string[] ids)
    {
        var book = SoundBook.Read(sources);
        if (output == "--hash")
        {
            foreach (var sound in book.Render(ids))
                Console.WriteLine($"{sound.Id} {sound.Frames} {sound.Hash}");
            return 0;
        }
        Directory.CreateDirectory(output);
        book.Render(ids).ForAll(r => File.WriteAllBytes(Path.Combine(output, r.Id + ".wav"), r.ToWav()));
        return 0;
    }

    static int Help()
    {
        Console.Error.WriteLine(Usage);
        return 2;
    }

    static string Describe(Exception fault) => fault is ContentException or IOException ? fault.Message : fault.ToString();

    /// <summary>In the form that build tools show as errors.</summary>
    static int Report(IEnumerable<string> faults)
    {
        var count = 0;
        foreach (var fault in faults)
        {
            Console.Error.WriteLine($"content : error : {fault}");
            count++;
        }
        return count == 0 ? 0 : 1;
    }
}
