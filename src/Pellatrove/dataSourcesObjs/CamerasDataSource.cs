using System.Collections.Generic;
using System.Linq;
using pellatrove.game.camera;
using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.dataSourcesObjs;

/// <summary>The places of the window on a large board, in the order in which it visits them.</summary>
public class CamerasDataSource(string mode, bool levelPreview, List<Position>? manualPreview, List<CameraItem> list)
{
    public const string DEFAULT_MODE = "default";

    public List<CameraItem> list = list;
    public string mode = mode;

    /// <summary>The player sees the whole board before the level starts.</summary>
    public bool levelPreview = levelPreview;

    /// <summary>The centres of the places that this preview visits; none for all of them.</summary>
    public List<Position>? manualPreview = manualPreview;

    /// <summary>Reads columns and rows as in "3:4;5:6". An empty text gives none.</summary>
    internal static List<Position>? positions(string? text) =>
        string.IsNullOrEmpty(text) ? null : text.Split(';').Select(position).ToList();

    static Position position(string text)
    {
        var parts = text.Split(':');
        return new Position(ValueForm.leadingInteger(parts[0]), parts.Length > 1 ? ValueForm.leadingInteger(parts[1]) : 0);
    }
}
