/*
 * Turns the settings of an XML level into the same data objects that the game takes from other
 * formats. The public methods start from the level's root, find their own element and convert its
 * text or attributes, and keep nothing between calls. Whether a level is old is derived afresh
 * from its schema each time, and size, cells and balance all use that one test, so they agree on
 * where counting starts. Small private helpers do the conversions that several settings share.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.game.stonesComponents;
using pellatrove.misc;
using pellatrove.ui.comix;

namespace pellatrove;

/// <summary>
/// Reads levels that are written in XML. The oldest of them give no size: their boards are 9 by 9, and their columns and
/// rows count from 1.
/// </summary>
/// <remarks>A setting that is there, but empty, is 0 or false, also where a missing one means something else.</remarks>
public partial class DataSourcesXMLParser : IDataSourcesParser
{
    const int OLD_SIZE = 9;

    public virtual bool parseHelpParticlesData(ValueMap data) => flag(data, "helpParticles");

    /// <summary>
    /// A lone tutorial element takes precedence: its text is the mechanic, with camera and move set
    /// to 0, and a tutorials list beside it is not read. With neither element the result has no
    /// entries.
    /// </summary>
    public virtual PreviewMechanicsDataSource parseMechanicsPreview(ValueMap data)
    {
        var previews = new PreviewMechanicsDataSource();
        if (data.child("tutorial") is { } single)
            previews.addItem(0, RecordValues.truncated(single.content()), 0);
        else
            foreach (var item in data.child("tutorials")?.anyMaps("item") ?? [])
                previews.addItem(item.integer("camera"), item.integer("mechanic"), item.integer("move"));
        return previews;
    }

    public virtual bool parseSaveColorData(ValueMap data) => flag(data, "saveColor");

    public virtual int parseBackgroundData(ValueMap data) => truncated(data, "img");

    public virtual List<FieldCellDataSource> parseLevelData(ValueMap data)
    {
        // Old levels count from 1, the game from 0: a cell at column 9 of an old level ends up in
        // column 8.
        var first = isOld(data) ? 1 : 0;
        // Here posX, posY and cfg are child elements and all three are required; the position is
        // their text, not an attribute.
        return data.neededChild("schema").anyMaps("cell").Select(cell => new FieldCellDataSource(
            place(cell.neededChild("posX").content(), first),
            place(cell.neededChild("posY").content(), first),
            attributes(cell.neededChild("cfg")))).ToList();
    }

    public virtual LevelSizeDataSource parseLevelSize(ValueMap data)
    {
        // This must come first, as an old schema has no width to read below. Board and active part
        // get the same size. Newer levels need all four elements.
        if (isOld(data)) return new LevelSizeDataSource(OLD_SIZE, OLD_SIZE, OLD_SIZE, OLD_SIZE);
        var schema = data.neededChild("schema");
        return new LevelSizeDataSource(size("width"), size("height"), size("activeWidth"), size("activeHeight"));

        int size(string name) => RecordValues.truncated(schema.neededChild(name).content());
    }

    public virtual List<LevelRequirement> parseRequirementsData(ValueMap data) =>
        parseRequirements(data.neededChild("requirements"));

    public static List<LevelRequirement> parseRequirements(ValueMap requirementsData) =>
        requirementsData.anyMaps("requirement").Select(parseRequirement).ToList();

    /// <summary>
    /// Also used for the goals of cameras, so a change here affects both.
    /// </summary>
    public static LevelRequirement parseRequirement(ValueMap requirement)
    {
        var goal = new ValueMap();
        // Two entries need more than copying: "area" is an element that becomes an Area object,
        // and "bossSettings" is reduced to the text inside its element. Everything else is passed
        // on unchanged in a new map, and the source stays as it was.
        foreach (var (key, value) in requirement)
            goal[key] = key switch
            {
                "area" => Area.fromXML(requirement.neededChild(key)),
                "bossSettings" => requirement.neededChild(key).content(),
                _ => value,
            };
        return new LevelRequirement(goal);
    }

    /// <summary>
    /// The zeros apply only when the whole element is missing.
    /// </summary>
    public virtual StarsDataSource parseStarsData(ValueMap data) => data.child("stars") is { } stars
        ? new StarsDataSource(stars.integer("bronze"), stars.integer("silver"), stars.integer("gold"))
        : new StarsDataSource(0, 0, 0);

    /// <summary>
    /// Both values are 1 only if there is no horn element. One that is there is read attribute by
    /// attribute, without falling back to 1.
    /// </summary>
    public virtual HornDataSource parseHornData(ValueMap data) => data.child("horn") is { } horn
        ? new HornDataSource(RecordValues.truncated(horn["move"]), RecordValues.truncated(horn["count"]))
        : new HornDataSource(1, 1);

    public virtual InkWellDataSource parseInkwellData(ValueMap data) => data.child("inkwell") is { } inkwell
        ? new InkWellDataSource(RecordValues.truncated(inkwell["move"]), RecordValues.truncated(inkwell["count"]))
        : new InkWellDataSource(1, 1);

    public virtual Dictionary<string, int> parsePostersLimitData(ValueMap data)
    {
        var limits = data.child("postersLimit") ?? [];
        // Attributes of postersLimit are keys as well, but have no child element, and are filtered
        // out here. Of the remaining kinds the text of the element is the limit. No element at all
        // gives an empty dictionary.
        return limits.Keys.Where(kind => limits.child(kind) != null)
            .ToDictionary(kind => kind, kind => ValueForm.leadingInteger(limits.child(kind)!.content()));
    }

    /// <summary>
    /// Without a comix element the lookup still takes place, with whatever key the conversion makes
    /// of null.
    /// </summary>
    public virtual ComixDialogData parseComixData(ValueMap data) =>
        ComixDialogData.findByKey(RecordValues.text(data.child("comix")?.content()));

    public virtual bool parseRandomizeColorData(ValueMap data) => flag(data, "randomizeColor");

    /// <summary>
    /// On when the element is missing. The test has to look at the element and not at its text,
    /// because an empty element means off.
    /// </summary>
    public virtual bool parseEvilHandData(ValueMap data) => data.child("evilHand") == null || flag(data, "evilHand");

    public virtual int parseLevelVersionData(ValueMap data) => truncated(data, "levelVersion");

    public virtual bool parseMotionPriority(ValueMap data) => flag(data, "motionPriorityFree");

    public virtual int parseClimbPenaltyData(ValueMap data) => truncated(data, "climbPenalty");

    public virtual bool parseClimbNeighbourOnlyData(ValueMap data) => flag(data, "climbNeighbourOnly");

    /// <summary>
    /// Targets may be null, both without a ghost element and when the element does not name them.
    /// </summary>
    public virtual GhostDataSource parseGhostData(ValueMap data) => data.child("ghost") is { } ghost
        ? new GhostDataSource(RecordValues.truncated(ghost["period"]), RecordValues.truncated(ghost["onFieldCount"]),
            RecordValues.truncated(ghost["levelCount"]), ghost.text("targets"))
        : new GhostDataSource(0, 0, 0, null);

    /// <summary>The boosters are written in JSON.</summary>
    public virtual StartBoosterDataSource? parseBoostersData(ValueMap data) =>
        data.child("startBoosters")?.content() is { } json ? new StartBoosterDataSource(RecordValues.record(json)) : null;

    /// <summary>
    /// Only the number 1 marks a hard level; 2, for instance, does not.
    /// </summary>
    public virtual bool parseHardLevelData(ValueMap data) => ValueForm.leadingInteger(data.child("hardLevel")?.content()) == 1;

    /// <summary>
    /// Missing width in the schema is the sole sign of an old level; height is not looked at.
    /// Adding a width to an old level would therefore also shift its cells and listed drops by one,
    /// and make the other sizes required.
    /// </summary>
    static bool isOld(ValueMap data) => data.neededChild("schema").child("width") == null;

    /// <summary>
    /// For settings written as the text of an element. A missing element is passed on as null, so
    /// the conversion decides what that means.
    /// </summary>
    static bool flag(ValueMap data, string name) => ValueForm.toFlag(data.child(name)?.content());

    static int truncated(ValueMap data, string name) => RecordValues.truncated(data.child(name)?.content());

    /// <param name="first">The number of the first column or row.</param>
    static int place(object? value, int first) => (int)(ValueForm.toNumber(value) - first);

    /// <summary>
    /// Replaces each child element by its text, so that a cell gets a flat map from name to value
    /// instead of nested elements. Every key must have an element, as neededChild is asked for each
    /// of them.
    /// </summary>
    static ValueMap attributes(ValueMap cfg)
    {
        var attributes = new ValueMap();
        foreach (var name in cfg.Keys) attributes[name] = cfg.neededChild(name).content();
        return attributes;
    }
}
