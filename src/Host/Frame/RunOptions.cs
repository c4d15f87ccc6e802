using System.Globalization;
using System.IO;

namespace Platform;

/// <summary>What the command line asks of a run, mostly for automatic ones.</summary>
public sealed class RunOptions
{
    public const string Usage = """
        --size 1280x800        size of the window
        --step 0.016           seconds that every frame takes, whatever the clock says; frames follow each other at once
        --input script.txt     plays a player: in frame 12 "12 click 100 200", also "press", "move", "release", "key Enter", "text lc"
        --shot 120:frame.png   saves frame 120 as a picture; may be given several times
        --quit 130             ends after frame 130
        --slow 30              warns of frames that take 30 ms or more, and says who has worked in them
        --log                  shows messages in the terminal, and not only warnings and errors
        """;

    bool _hasSize;

    public int Width { get; private set; } = 850;

    public int Height { get; private set; } = 640;

    /// <summary>0 when the clock decides.</summary>
    public float Step { get; private set; }

    public InputScript? Input { get; private set; }

    public Dictionary<int, string> Shots { get; } = [];

    public int LastFrame { get; private set; } = int.MaxValue;

    /// <summary>The milliseconds from which on a frame is slow; 0 when nobody asks.</summary>
    public int Slow { get; private set; }

    public bool ShowsMessages { get; private init; }

    /// <summary>Somebody sits before the window. Runs that end by themselves are automatic.</summary>
    public bool IsWatched => LastFrame == int.MaxValue;

    /// <summary>The window opens as the player has left it. Whoever gives its size, the clock or the mouse wants it always the same.</summary>
    public bool RemembersWindow => IsWatched && !_hasSize && Step == 0 && Input == null;

    /// <exception cref="ArgumentException">Says what is wrong with the arguments.</exception>
    public static RunOptions Parse(string[] args)
    {
        List<string> rest = [.. args];
        var options = new RunOptions { ShowsMessages = rest.Remove("--log") };
        for (var i = 0; i < rest.Count; i += 2)
        {
            var (name, value) = (rest[i], rest.ElementAtOrDefault(i + 1));
            try
            {
                options.Set(name, () => value ?? throw new ArgumentException($"{name} stands without a value."));
            }
            catch (Exception e) when (e is FormatException or OverflowException or IOException)
            {
                throw new ArgumentException($"{name} {value}: {e.Message}", e);
            }
        }
        return options;
    }

    void Set(string name, Func<string> value)
    {
        switch (name)
        {
            case "--size":
                var (width, height) = Split(value(), 'x');
                (Width, Height, _hasSize) = (Positive(width), Positive(height), true);
                break;
            case "--step":
                Step = float.Parse(value(), CultureInfo.InvariantCulture);
                break;
            case "--input":
                Input = InputScript.Parse(File.ReadAllLines(value()));
                break;
            case "--shot":
                var (frame, file) = Split(value(), ':');
                Shots[Positive(frame)] = file;
                break;
            case "--quit":
                LastFrame = Positive(value());
                break;
            case "--slow":
                Slow = Positive(value());
                break;
            default:
                throw new ArgumentException($"There is no option {name}.");
        }
    }

    static (string, string) Split(string value, char at) => value.Split(at, 2) is [var first, var second]
        ? (first, second)
        : throw new FormatException($"\"{at}\" is missing.");

    static int Positive(string value) => int.Parse(value, CultureInfo.InvariantCulture) is > 0 and var number
        ? number
        : throw new FormatException("The number must be above 0.");
}
