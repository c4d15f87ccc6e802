/*
 * Picks the settings of a level out of a ValueMap made from its JSON and turns them into the data
 * objects that the game is built from. The instance methods take the map of the whole level and
 * fetch their own key from it; nothing is kept between calls, so they may run in any order. Goals
 * take one more step: the list is handed to static methods that need no parser and convert one
 * goal at a time. Optional sections are looked up with anyMap, and where one is missing a fixed
 * substitute or null is returned, so callers need not test for the key.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.game.stonesComponents;
using pellatrove.misc;
using pellatrove.ui.comix;
using static pellatrove.game.stonesComponents.RecordValues;

namespace pellatrove;

/// <summary>Reads levels that are written in JSON.</summary>
public partial class DataSourcesJsonParser : IDataSourcesParser
{
    /// <summary>
    /// These texts are the keys in the level data itself. Changing one means that levels already
    /// written with the old key lose that setting.
    /// </summary>
    public const string SCHEMA = "schema";
    public const string BALANCE = "balance";
    public const string CAMERAS = "cameras";
    public const string TUTORIALS = "tutorials";
    public const string HORN = "horn";
    public const string INKWELL = "inkwell";
    public const string REQUIREMENTS = "requirements";
    public const string POSTERS_LIMIT = "postersLimit";
    public const string COMIX = "comix";
    public const string STARS = "stars";
    public const string SAVE_COLOR = "saveColor";
    public const string RANDOMIZE_COLOR = "randomizeColor";
    public const string CLIMB_PENALTY = "climbPenalty";
    public const string CLIMB_NEIGHBOUR_ONLY = "climbNeighbourOnly";
    public const string GHOST = "ghost";
    public const string EVIL_HAND = "evilHand";
    public const string MOTION_PRIORITY_FREE = "motionPriorityFree";
    public const string HELP_PARTICLES = "helpParticles";
    public const string IMG = "img";
    public const string LEVEL_VERSION = "levelVersion";
    public const string START_BOOSTERS = "startBoosters";
    public const string HARD_LEVEL = "hardLevel";

    public virtual bool parseHelpParticlesData(ValueMap data) => data.flag(HELP_PARTICLES);

    /// <summary>
    /// Each entry under the key becomes one preview, in the order of the data. The arguments go in
    /// as camera, mechanic, move; all three are integers, so the compiler would not notice a swap.
    /// </summary>
    public virtual PreviewMechanicsDataSource parseMechanicsPreview(ValueMap data)
    {
        var previews = new PreviewMechanicsDataSource();
        foreach (var item in data.anyMaps(TUTORIALS))
            previews.addItem(item.integer("camera"), item.integer("mechanic"), item.integer("move"));
        return previews;
    }

    public virtual bool parseSaveColorData(ValueMap data) => data.flag(SAVE_COLOR);

    public virtual int parseBackgroundData(ValueMap data) => data.integer(IMG);

    /// <summary>
    /// Columns and rows are taken as they are written, with no shift of the origin, and the cell's
    /// "cfg" map is handed on directly.
    /// </summary>
    public virtual List<FieldCellDataSource> parseLevelData(ValueMap data) => data.map(SCHEMA).maps("cells")
        .Select(cell => new FieldCellDataSource(truncated(cell["x"]), truncated(cell["y"]), cell.map("cfg"))).ToList();

    public virtual LevelSizeDataSource parseLevelSize(ValueMap data)
    {
        var schema = data.map(SCHEMA);
        return new LevelSizeDataSource(schema.integer("width"), schema.integer("height"),
            schema.integer("activeWidth"), schema.integer("activeHeight"));
    }

    /// <summary>
    /// Goals are read from the list under the level's key; a level's map and a bare list of goals
    /// thus share one conversion.
    /// </summary>
    public virtual List<LevelRequirement> parseRequirementsData(ValueMap data) => parseRequirementsArr(data.maps(REQUIREMENTS));

    public static List<LevelRequirement> parseRequirementsArr(IEnumerable<ValueMap> requirements) =>
        requirements.Select(parseRequirement).ToList();

    /// <summary>
    /// Builds a new map instead of changing the one it was given, so the level data can be read
    /// again. The "area" entry becomes an Area object; all other entries keep their key and value.
    /// </summary>
    public static LevelRequirement parseRequirement(ValueMap requirement)
    {
        var goal = new ValueMap();
        foreach (var (key, value) in requirement)
            goal[key] = key == "area" ? Area.fromObj(requirement.map(key)) : value;
        return new LevelRequirement(goal);
    }

    /// <summary>
    /// Without a stars section all three limits are 0. The substitute replaces the section as a
    /// whole, not single limits that are missing inside it.
    /// </summary>
    public virtual StarsDataSource parseStarsData(ValueMap data) => data.anyMap(STARS) is { } stars
        ? new StarsDataSource(stars.integer("bronze"), stars.integer("silver"), stars.integer("gold"))
        : new StarsDataSource(0, 0, 0);

    /// <summary>
    /// A level that says nothing about the horn gets move 1 and count 1, not zeros.
    /// </summary>
    public virtual HornDataSource parseHornData(ValueMap data) => data.anyMap(HORN) is { } horn
        ? new HornDataSource(horn.integer("move"), horn.integer("count"))
        : new HornDataSource(1, 1);

    public virtual InkWellDataSource parseInkwellData(ValueMap data) => data.anyMap(INKWELL) is { } inkwell
        ? new InkWellDataSource(inkwell.integer("move"), inkwell.integer("count"))
        : new InkWellDataSource(1, 1);

    /// <summary>
    /// A missing section counts as an empty one, so the result is an empty dictionary and never
    /// null. Keys stay as written and each value is converted to an integer.
    /// </summary>
    public virtual Dictionary<string, int> parsePostersLimitData(ValueMap data) =>
        (data.anyMap(POSTERS_LIMIT) ?? []).ToDictionary(limit => limit.Key, limit => ValueForm.toInt(limit.Value));

    public virtual ComixDialogData parseComixData(ValueMap data) => ComixDialogData.findByKey(data.text(COMIX));

    public virtual bool parseRandomizeColorData(ValueMap data) => data.flag(RANDOMIZE_COLOR);

    /// <summary>
    /// On unless the level says otherwise: null counts as true, and only a value that is there is
    /// read as a flag. The order of the two tests matters, as a plain flag could not tell a missing
    /// setting from one switched off.
    /// </summary>
    public virtual bool parseEvilHandData(ValueMap data) => data[EVIL_HAND] == null || data.flag(EVIL_HAND);

    public virtual int parseLevelVersionData(ValueMap data) => data.integer(LEVEL_VERSION);

    public virtual bool parseMotionPriority(ValueMap data) => data.flag(MOTION_PRIORITY_FREE);

    public virtual int parseClimbPenaltyData(ValueMap data) => data.integer(CLIMB_PENALTY);

    public virtual bool parseClimbNeighbourOnlyData(ValueMap data) => data.flag(CLIMB_NEIGHBOUR_ONLY);

    /// <summary>
    /// Without a ghost section the numbers are 0 and the targets are null, so users of the result
    /// must expect null targets.
    /// </summary>
    public virtual GhostDataSource parseGhostData(ValueMap data) => data.anyMap(GHOST) is { } ghost
        ? new GhostDataSource(
            ghost.integer("period"), ghost.integer("onFieldCount"), ghost.integer("levelCount"), ghost.text("targets"))
        : new GhostDataSource(0, 0, 0, null);

    /// <summary>
    /// Null means that the level has no such section; a section that is there gives an object, even
    /// if it is empty.
    /// </summary>
    public virtual StartBoosterDataSource? parseBoostersData(ValueMap data) =>
        data.anyMap(START_BOOSTERS) is { } boosters ? new StartBoosterDataSource(boosters) : null;

    /// <summary>
    /// The pattern compares type and value: only a double equal to 1 matches. An int 1, true or the
    /// text "1" would give false, so this relies on numbers arriving as doubles.
    /// </summary>
    public virtual bool parseHardLevelData(ValueMap data) => data[HARD_LEVEL] is 1.0;
}
