using System.Diagnostics;
using System.IO;
using System.Text.Json;

namespace Platform;

/// <summary>Keeps in a small file how the player leaves the window.</summary>
sealed class WindowMemory(string path)
{
    const double SecondsBetweenLooks = 0.5;

    long _looked = Stopwatch.GetTimestamp();
    WindowPlace _kept = null!, _seen = null!;

    /// <summary>Where the window is to open.</summary>
    /// <param name="first">The place for a new player.</param>
    internal WindowPlace Recall(IReadOnlyCollection<Screen> screens, WindowPlace first) => _kept = _seen = Read()?.On(screens, first) ?? first;

    /// <summary>Keeps a place that has lasted for a moment: none of a drag, and no half of a change to the full screen.</summary>
    internal void Follow(SdlWindow window)
    {
        if (Stopwatch.GetElapsedTime(_looked).TotalSeconds < SecondsBetweenLooks)
            return;
        _looked = Stopwatch.GetTimestamp();
        var place = window.PlaceAfter(_kept);
        if (place == _seen)
            Keep(place);
        _seen = place;
    }

    /// <summary>The player leaves the window as it is now.</summary>
    internal void Leave(SdlWindow window) => Keep(window.PlaceAfter(_kept));

    void Keep(WindowPlace place)
    {
        if (place == _kept)
            return;
        _kept = place;
        try
        {
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(place));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Write(LogKind.Warning, $"The window's place holds for this run only: {e.Message}");
        }
    }

    WindowPlace? Read()
    {
        try
        {
            return SafeFile.Read(path) is { } content && JsonSerializer.Deserialize<WindowPlace>(content) is { Width: > 0, Height: > 0 } place
                ? place
                : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            return null;
        }
    }
}
