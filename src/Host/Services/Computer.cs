using System.Globalization;
using System.IO;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;
using SDL;

namespace Platform;

/// <summary>The player's own computer.</summary>
public sealed class Computer : IDevice
{
    readonly Dictionary<DeviceFact, string> _learned = [];

    /// <param name="idFile">Where the id is kept. Not in the settings, because the game can delete those.</param>
    public Computer(string idFile) => Id = ReadOrMakeId(idFile);

    public string Id { get; }

    public string Language { get; } = LanguageFor(Wished());

    /// <summary>Takes what others find out, such as the name of the graphics card.</summary>
    public void Learn(DeviceFact which, string value) => _learned[which] = value;

    public string Fact(DeviceFact which) => _learned.TryGetValue(which, out var learned) ? learned : which switch
    {
        DeviceFact.Model => ReadLine("/sys/devices/virtual/dmi/id/product_name") ?? RuntimeInformation.OSArchitecture.ToString(),
        DeviceFact.Name => Environment.MachineName,
        DeviceFact.Type => "Desktop",
        DeviceFact.System => RuntimeInformation.OSDescription,
        DeviceFact.Processors => Text(Environment.ProcessorCount),
        DeviceFact.MemoryMegabytes => Text(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
        DeviceFact.ProgramVersion => Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "",
        _ => "",
    };

    public void OpenLink(string url)
    {
        var known = Uri.TryCreate(url, UriKind.Absolute, out var link) && link.Scheme is "http" or "https" or "mailto";
        if (!known)
            Host.Log.Write(LogKind.Warning, $"Only web and mail links are opened, not {url}");
        else if (!SDL3.SDL_OpenURL(link!.AbsoluteUri))
            Host.Log.Write(LogKind.Warning, $"Can't open {url}: {SDL3.SDL_GetError()}");
    }

    public bool HasAppFor(string scheme) => false;

    /// <summary>The first that the game speaks, or else one in which it can at least tell of an error.</summary>
    /// <param name="wished">Names such as "de", "de-AT" or "de_AT.UTF-8".</param>
    internal static string LanguageFor(IEnumerable<string> wished)
    {
        var known = wished.Select(CodeOf).OfType<string>().ToList();
        return known.Find(static code => code is not ("ar" or "zh" or "da" or "ko" or "no" or "sv")) ?? known.FirstOrDefault() ?? "en";
    }

    static string? CodeOf(string name) => name.Split('-', '_', '.', '@')[0] switch
    {
        "nb" or "nn" => "no",
        "pt" => "pt_br",
        var code and ("en" or "ar" or "zh" or "da" or "fr" or "de" or "it" or "ja" or "ko" or "nl" or "no" or "pl" or "ru" or "es" or "sv" or "tr") => code,
        _ => null,
    };

    /// <summary>The player's languages, the dearest first. .NET knows only one, and on macOS only that of his dates and numbers.</summary>
    static IEnumerable<string> Wished()
    {
        var one = CultureInfo.CurrentUICulture.Name;
        if (OperatingSystem.IsMacOS())
            return [.. PreferredLanguages(), one];
        // Where the system speaks no language at all, its list doesn't count.
        var list = OperatingSystem.IsLinux() && one != "" ? Environment.GetEnvironmentVariable("LANGUAGE") : null;
        return [.. (list ?? "").Split(':'), one];
    }

    static unsafe List<string> PreferredLanguages()
    {
        List<string> names = [];
        using var languages = SDL3.SDL_GetPreferredLocales();
        for (var i = 0; i < languages?.Count; i++)
            names.Add(SDL3.PtrToStringUTF8(languages[i].language)!);
        return names;
    }

    static string ReadOrMakeId(string file)
    {
        var id = Guid.NewGuid().ToString("N");
        try
        {
            if (SafeFile.Read(file) is { Length: > 0 } known)
                return Encoding.UTF8.GetString(known).Trim();
            SafeFile.Write(file, Encoding.ASCII.GetBytes(id));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Write(LogKind.Warning, $"The device id holds for this run only: {e.Message}");
        }
        return id;
    }

    static string? ReadLine(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllText(file).Trim() : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
