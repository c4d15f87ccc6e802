using System.Text.Json.Serialization;

namespace ContentBuild.Layouts;

/// <summary>A word of content/ui/styles.json: how an element looks. What is left out, another word of the line may say.</summary>
sealed record Style
{
    /// <summary>The word that says everything that this one doesn't.</summary>
    public string? Like { get; init; }

    /// <summary>A drawing below art/ui. Those of a button go on with "-up", "-over" and "-pressed".</summary>
    public string? Picture { get; init; }

    /// <summary>The drawing of a button that can't be pressed; the grey one unless this is said.</summary>
    public string? Disabled { get; init; }

    /// <summary>The drawing of a button whose page is open.</summary>
    public string? Active { get; init; }

    /// <summary>The drawing of a check box, and the one that lies over it when it is set.</summary>
    public IReadOnlyList<string>? Check { get; init; }

    /// <summary>Such as "236x76". Without it the picture's own.</summary>
    [JsonConverter(typeof(Size.Converter))]
    public Size? Size { get; init; }

    /// <summary>The height of the text's capital letters.</summary>
    public int? Capitals { get; init; }

    public string? Color { get; init; }

    /// <summary>The colour of the line around the letters; they have none unless this is said.</summary>
    public string? Outline { get; init; }

    /// <summary>Where the text stands in its box: left, center or right.</summary>
    public string? Align { get; init; }

    /// <summary>How far the text sits above the middle of the picture.</summary>
    public int? Lift { get; init; }

    /// <summary>The distance to what stands above.</summary>
    public int? Above { get; init; }

    public float? Scale { get; init; }

    /// <summary>How much larger the middle one of several is.</summary>
    public float? Middle { get; init; }

    /// <summary>What is different where several stand side by side.</summary>
    public Style? Several { get; init; }

    /// <summary>What texts in a button take from it.</summary>
    public Style Lettering => new() { Capitals = Capitals, Color = Color, Outline = Outline };

    public Style Or(Style other) => new()
    {
        Picture = Picture ?? other.Picture,
        Disabled = Disabled ?? other.Disabled,
        Active = Active ?? other.Active,
        Check = Check ?? other.Check,
        Size = Size ?? other.Size,
        Capitals = Capitals ?? other.Capitals,
        Color = Color ?? other.Color,
        Outline = Outline ?? other.Outline,
        Align = Align ?? other.Align,
        Lift = Lift ?? other.Lift,
        Above = Above ?? other.Above,
        Scale = Scale ?? other.Scale,
        Middle = Middle ?? other.Middle,
        Several = Several ?? other.Several,
    };
}
