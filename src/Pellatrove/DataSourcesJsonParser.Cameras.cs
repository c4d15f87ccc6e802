/*
 * Reads the camera part of a level's JSON: the mode, the preview settings and the list of cameras
 * with their conditions. DataSources.read calls parseCamerasData, which has camera build each
 * CameraItem; camera in turn has requirement build each condition, whose goal is read by
 * parseRequirement.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.game.camera;
using pellatrove.game.data;
using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove;

// Large boards: the places of their window.
public partial class DataSourcesJsonParser
{
    public const string CAMERAS_MODE = "mode";
    public const string CAMERAS_CAMERAS = "cameras";
    public const string CAMERAS_LEVEL_PREVIEW = "levelPreview";
    public const string CAMERAS_MANUAL_PREVIEW = "manualPreview";
    public const string CAMERAS_POS_X = "posX";
    public const string CAMERAS_POS_Y = "posY";
    public const string CAMERAS_TRIGGER_MODE = "triggerMode";
    public const string CAMERAS_GHOST_PERIOD = "ghostPeriod";
    public const string CAMERAS_GHOST_ON_FIELD_COUNT = "ghostOnFieldCount";
    public const string CAMERAS_DESTROY_BLOCKERS = "destroyBlockers";
    public const string CAMERAS_REQUIREMENTS = "requirements";
    public const string CAMERAS_CHECK_FEASIBILITY = "checkFeasibility";
    public const string CAMERAS_ACTIVE_REQUIREMENT = "activeRequirement";
    /// <summary>
    /// Key of the single goal inside one entry of the "requirements" list.
    /// </summary>
    public const string CAMERAS_REQUIREMENT = "requirement";

    public virtual CamerasDataSource parseCamerasData(ValueMap data)
    {
        // A level without cameras still gets a full object, in the default mode and with an empty
        // list, so its readers need no null check.
        if (data[CAMERAS] == null) return new CamerasDataSource(CamerasDataSource.DEFAULT_MODE, false, null, []);

        var cameras = data.map(CAMERAS);
        return new CamerasDataSource(
            cameras.text(CAMERAS_MODE) ?? CamerasDataSource.DEFAULT_MODE,
            cameras.flag(CAMERAS_LEVEL_PREVIEW),
            parseCameraManualPreview(cameras.text(CAMERAS_MANUAL_PREVIEW)),
            cameras.maps(CAMERAS_CAMERAS).Select(camera).ToList());
    }

    /// <summary>Reads columns and rows as in "3:4;5:6". An empty text gives none.</summary>
    public virtual List<Position>? parseCameraManualPreview(string? encodedString) => CamerasDataSource.positions(encodedString);

    /// <summary>
    /// A camera that names no triggerMode gets TRIGGER_MODE_AND.
    /// </summary>
    static CameraItem camera(ValueMap data) => new(data.integer(CAMERAS_POS_X), data.integer(CAMERAS_POS_Y))
    {
        requirements = data.anyMaps(CAMERAS_REQUIREMENTS).Select(requirement).ToList(),
        triggerMode = data.text(CAMERAS_TRIGGER_MODE) ?? CameraItem.TRIGGER_MODE_AND,
        destroyBlockers = data.flag(CAMERAS_DESTROY_BLOCKERS),
        ghostPeriod = data.integer(CAMERAS_GHOST_PERIOD),
        ghostOnFieldCount = data.integer(CAMERAS_GHOST_ON_FIELD_COUNT),
    };

    /// <summary>
    /// An entry looks like {"requirement": {..}, "activeRequirement": true}: the goal lies one map
    /// deeper than the two flags, so it is read from the inner map and they from data.
    /// </summary>
    static CameraRequirement requirement(ValueMap data) => new(parseRequirement(data.map(CAMERAS_REQUIREMENT)))
    {
        activeRequirement = data.flag(CAMERAS_ACTIVE_REQUIREMENT),
        checkFeasibility = data.flag(CAMERAS_CHECK_FEASIBILITY),
    };
}
