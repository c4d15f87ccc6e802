/*
 * Reads the cameras of an XML level, with the goals attached to each, into a list in which a
 * camera's index equals its id. Levels without cameras get a default object early on; otherwise
 * the elements are converted one by one, ordered and checked for gaps. Goals are converted by the
 * same method as those of the level.
 */
using System.IO;
using pellatrove.dataSourcesObjs;
using pellatrove.game.camera;
using pellatrove.game.data;
using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove;

// Large boards: the places of their window.
public partial class DataSourcesXMLParser
{
    public virtual CamerasDataSource parseCamerasData(ValueMap data)
    {
        // A cameras element without any camera counts as missing, and its other settings are
        // ignored. The test also protects byId, where First would throw on an empty set.
        if (data.child("cameras") is not { } cameras || cameras.child("camera") == null)
            return new CamerasDataSource(CamerasDataSource.DEFAULT_MODE, false, null, []);

        return new CamerasDataSource(
            cameras.text("mode") ?? CamerasDataSource.DEFAULT_MODE,
            cameras.flag("levelPreview"),
            parseCameraManualPreview(cameras.text("manualPreview")),
            byId(cameras.anyMaps("camera").ToList()));
    }

    /// <summary>Reads columns and rows as in "3:4;5:6". An empty text gives none.</summary>
    public virtual List<Position>? parseCameraManualPreview(string? encodedString) => CamerasDataSource.positions(encodedString);

    /// <summary>Of several cameras with one id the last counts.</summary>
    static List<CameraItem> byId(List<ValueMap> cameras)
    {
        // The dictionary sorts by id, and a repeated id overwrites the earlier camera.
        var places = new SortedDictionary<int, CameraItem>();
        foreach (var data in cameras) places[data.integer("id")] = camera(data);
        // Keys are unique and sorted, so two comparisons suffice: the ids 0, 1, 3 make three
        // entries, but the last is 3 instead of 2, and the level is refused.
        if (places.First().Key != 0 || places.Last().Key != places.Count - 1)
            throw new InvalidDataException("the ids of the cameras don't run from 0 without gaps");
        return [.. places.Values];
    }

    static CameraItem camera(ValueMap data) => new(data.integer("posX"), data.integer("posY"))
    {
        requirements = requirements(data).ToList(),
        triggerMode = data.text("triggerMode") ?? CameraItem.TRIGGER_MODE_AND,
        destroyBlockers = data.flag("destroyBlockers"),
        ghostPeriod = data.integer("ghostPeriod"),
        ghostOnFieldCount = data.integer("ghostOnFieldCount"),
    };

    /// <summary>A single goal has its flags on the camera, several have them on their own elements.</summary>
    static IEnumerable<CameraRequirement> requirements(ValueMap camera) => camera.child("requirement") != null
        ? [requirement(camera)]
        : camera.child("requirements")?.anyMaps("camera_requirement").Select(requirement) ?? [];

    /// <summary>
    /// The argument is either the camera itself or one camera_requirement element. Both carry the
    /// flags and a requirement child, so one method serves both forms.
    /// </summary>
    static CameraRequirement requirement(ValueMap data) => new(parseRequirement(data.neededChild("requirement")))
    {
        activeRequirement = data.flag("activeRequirement"),
        checkFeasibility = data.flag("checkFeasibility"),
    };
}
