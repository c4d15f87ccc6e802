using pellatrove.game.camera;
using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.dataSourcesObjs;

/// <summary>The places of the window on a large board, in the order in which it visits them.</summary>
/// <param name="levelPreview">The player sees the whole board before the level starts.</param>
/// <param name="manualPreview">The centres of the places that this preview visits; none for all of them.</param>
public record CamerasDataSource(string mode, bool levelPreview, List<Position>? manualPreview, List<CameraItem> list)
{
    public const string DEFAULT_MODE = "default";

    /// <summary>Reads columns and rows as in "3:4;5:6". An empty text gives none.</summary>
    internal static List<Position>? positions(string? text) =>
        string.IsNullOrEmpty(text) ? null : text.Split(';').Select(position).ToList();

    static Position position(string text)
    {
        var parts = text.Split(':');
        return new Position(ValueForm.leadingInteger(parts[0]), parts.Length > 1 ? ValueForm.leadingInteger(parts[1]) : 0);
    }
}
