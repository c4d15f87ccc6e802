using Platform;
using SkiaSharp;
using Xunit;
using Xunit.Sdk;

/// <summary>A test that looks at drawn frames. It is skipped where none can be drawn.</summary>
sealed class DrawnFactAttribute : FactAttribute
{
    /// <param name="letters">What the test needs from the computer's fonts.</param>
    public DrawnFactAttribute(string letters = "") => Skip = Lack.OfDrawing ?? Lack.Of(letters);
}

/// <inheritdoc cref="DrawnFactAttribute"/>
sealed class DrawnTheoryAttribute : TheoryAttribute
{
    public DrawnTheoryAttribute() => Skip = Lack.OfDrawing;
}

/// <summary>A test that sorts words. It is skipped where .NET runs without the rules for that.</summary>
sealed class SortedTheoryAttribute : TheoryAttribute
{
    public SortedTheoryAttribute() => Skip = Lack.OfOrder;
}

/// <summary>A test that needs letters of the computer's fonts. It is skipped where no font has them.</summary>
sealed class LettersFactAttribute : FactAttribute
{
    public LettersFactAttribute(string letters) => Skip = Lack.Of(letters);
}

/// <summary>A character for a test, which is skipped where no font has it.</summary>
sealed class LetterAttribute : DataAttribute
{
    readonly char _letter;

    public LetterAttribute(char letter)
    {
        _letter = letter;
        Skip = Lack.Of($"{letter}");
    }

    public override IEnumerable<object[]> GetData(System.Reflection.MethodInfo test) => [[_letter]];
}

/// <summary>What this computer lacks for a test, or null.</summary>
static class Lack
{
    public static string? OfDrawing { get; } = TryToDraw();

    public static string? OfOrder =>
        string.Compare("a", "B", StringComparison.InvariantCulture) < 0 ? null : ".NET runs without any language here.";

    public static string? Of(string letters)
    {
        using var usual = new SKFont(SKTypeface.Default);
        foreach (var letter in letters)
        {
            if (!usual.ContainsGlyph(letter) && SKFontManager.Default.MatchCharacter(letter) == null)
                return $"No font of this computer has the character {letter}.";
        }
        return null;
    }

    static string? TryToDraw()
    {
        if (OperatingSystem.IsMacOS())
            return "On macOS only a program's first thread can draw, and tests run on others.";
        try
        {
            Host.Start(HostMode.OffScreen);
            return null;
        }
        catch (NotSupportedException e)
        {
            return e.Message;
        }
        finally
        {
            Host.Reset();
        }
    }
}
