using pellatrove.dataSourcesObjs;
using pellatrove.game.requirements;
using pellatrove.misc;
using pellatrove.ui.comix;

namespace pellatrove;

/// <summary>Reads the parts of a level from one form of level files. Each operation gets the whole document.</summary>
public interface IDataSourcesParser
{
    bool parseHelpParticlesData(ValueMap data);
    PreviewMechanicsDataSource parseMechanicsPreview(ValueMap data);
    bool parseSaveColorData(ValueMap data);
    int parseBackgroundData(ValueMap data);
    List<FieldCellDataSource> parseLevelData(ValueMap data);
    LevelSizeDataSource parseLevelSize(ValueMap data);
    BalanceDataSource parseBalanceData(ValueMap data);
    List<LevelRequirement> parseRequirementsData(ValueMap data);
    CamerasDataSource parseCamerasData(ValueMap data);
    StarsDataSource parseStarsData(ValueMap data);
    HornDataSource parseHornData(ValueMap data);
    InkWellDataSource parseInkwellData(ValueMap data);
    Dictionary<string, int> parsePostersLimitData(ValueMap data);
    ComixDialogData parseComixData(ValueMap data);
    bool parseRandomizeColorData(ValueMap data);
    bool parseEvilHandData(ValueMap data);
    int parseLevelVersionData(ValueMap data);
    bool parseMotionPriority(ValueMap data);
    int parseClimbPenaltyData(ValueMap data);
    bool parseClimbNeighbourOnlyData(ValueMap data);
    GhostDataSource parseGhostData(ValueMap data);
    StartBoosterDataSource? parseBoostersData(ValueMap data);
    bool parseHardLevelData(ValueMap data);
}
