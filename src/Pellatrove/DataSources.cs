using System.IO;
using pellatrove.dataSourcesObjs;
using pellatrove.game.requirements;
using pellatrove.misc;
using pellatrove.ui.comix;

namespace pellatrove;

/// <summary>The description of a level, as its file gives it.</summary>
public class DataSources
{
    public HornDataSource hornData = new(1, 1);
    public InkWellDataSource inkwellData = new(1, 1);

    /// <summary>The goals in the order of the file; none before a file was read.</summary>
    public List<LevelRequirement>? requirementsData;

    public ComixDialogData comix = ComixDialogData.NONE;

    public virtual List<FieldCellDataSource>? levelData { get; set; } = [];
    public virtual LevelSizeDataSource levelSize { get; set; } = new(9, 9, 9, 9);
    public virtual BalanceDataSource balanceData { get; set; } = new();
    public virtual GhostDataSource ghostData { get; set; } = new(0, 0, 0, null);
    public virtual StarsDataSource starsData { get; set; } = new(0, 0, 0);

    /// <summary>The number of the picture behind the board.</summary>
    public virtual int backgroundId { get; set; }

    public virtual bool saveColor { get; set; }
    public virtual CamerasDataSource cameras { get; set; } = new(CamerasDataSource.DEFAULT_MODE, false, null, []);
    public virtual PreviewMechanicsDataSource mechanicsPreview { get; set; } = new();
    public virtual bool helpParticles { get; set; }
    public virtual bool randomizeColor { get; set; }

    /// <summary>A creature opens the level, unless the game's constants forbid it.</summary>
    public virtual bool isEvilHandEnabled { get; set; }

    /// <summary>How many posters of a kind there may be.</summary>
    public virtual Dictionary<string, int> postersLimit { get; set; } = [];

    public virtual int climbPenalty { get; set; }
    public virtual bool climbNeighbourOnly { get; set; }
    public virtual bool motionPriorityFree { get; set; }
    public virtual int levelVersion { get; set; }

    /// <summary>None when the level offers the game's usual boosters.</summary>
    public virtual StartBoosterDataSource? boosters { get; set; }

    public virtual bool hardLevel { get; set; }

    /// <summary>A list of its own: whoever shortens it leaves the level as it is.</summary>
    public virtual List<LevelRequirement> requirements => [.. requirementsData!];

    public virtual HornDataSource horn => hornData;
    public virtual InkWellDataSource inkwell => inkwellData;
    public virtual ComixDialogData comixData => comix;

    /// <summary>Reads a level file in either form. A text that makes no level throws.</summary>
    public virtual void parseData(string text)
    {
        if (text.StartsWith('<'))
            read(XMLManager.XMLStringToObject(text), new DataSourcesXMLParser());
        else
            read(decode(text), new DataSourcesJsonParser());
    }

    public virtual bool hasRequirement(string type) => requirementsData!.Exists(goal => goal.getType() == type);

    static ValueMap decode(string text) => JsonExtension.jsonToDictionary(text) ?? throw new InvalidDataException(
        text.Length == 0 || MiniJSONCodec.lastDecodeSuccessful()
            ? "no level in it"
            : $"unreadable at character {MiniJSONCodec.getLastErrorIndex()}: {MiniJSONCodec.getLastErrorSnippet()}");

    void read(ValueMap data, IDataSourcesParser parser)
    {
        levelData = parser.parseLevelData(data);
        cameras = parser.parseCamerasData(data);
        levelSize = parser.parseLevelSize(data);
        balanceData = parser.parseBalanceData(data);
        requirementsData = parser.parseRequirementsData(data);
        starsData = parser.parseStarsData(data);
        backgroundId = parser.parseBackgroundData(data);
        saveColor = parser.parseSaveColorData(data);
        mechanicsPreview = parser.parseMechanicsPreview(data);
        hornData = parser.parseHornData(data);
        helpParticles = parser.parseHelpParticlesData(data);
        comix = parser.parseComixData(data);
        randomizeColor = parser.parseRandomizeColorData(data);
        isEvilHandEnabled = parser.parseEvilHandData(data);
        inkwellData = parser.parseInkwellData(data);
        postersLimit = parser.parsePostersLimitData(data);
        climbPenalty = parser.parseClimbPenaltyData(data);
        climbNeighbourOnly = parser.parseClimbNeighbourOnlyData(data);
        ghostData = parser.parseGhostData(data);
        motionPriorityFree = parser.parseMotionPriority(data);
        levelVersion = parser.parseLevelVersionData(data);
        boosters = parser.parseBoostersData(data);
        hardLevel = parser.parseHardLevelData(data);
    }
}
