using dorrel.console;
using pellatrove.misc;
using pellatrove.quorlin;

namespace pellatrove.location;

/// <summary>Knows the special levels of a location from the list in its archive.</summary>
public class LocationLevesJsonDescription : ILocationLevesDescription
{
    public const string LEVEL_TYPE_BOSS_FIGHT = "boss_fight";
    public const string LEVEL_TYPE_BOSS_FIGHT_AI = "boss_ai";
    public const string LEVEL_TYPE_HARD = "hard";

    protected ValueMap _levelsDescription;
    protected IAssetWrapper _lib;
    protected LevelsManager _manager;

    public LocationLevesJsonDescription(IAssetWrapper lib, LevelsManager manager)
    {
        _lib = lib;
        _manager = manager;
        _levelsDescription = JsonExtension.jsonToDictionary(lib.getText(LevelsManager.DESCRIPTION_FILE_NAME)) ?? [];
        if (!MiniJSONCodec.lastDecodeSuccessful())
            Cc.error($"{LevelsManager.DESCRIPTION_FILE_NAME} of a location is unreadable.");
    }

    public virtual bool isBossLevel(int level) => type(level) == LEVEL_TYPE_BOSS_FIGHT;
    public virtual bool isBossAILevel(int level) => type(level) == LEVEL_TYPE_BOSS_FIGHT_AI;
    public virtual bool isHardLevel(int level) => type(level) == LEVEL_TYPE_HARD;

    /// <summary>What the list says about a level; none for an ordinary one.</summary>
    public virtual ValueMap? getLevelData(int level) =>
        _levelsDescription[_manager.getLevelFilenName(level).Replace(".xml", "")] as ValueMap;

    string? type(int level) => getLevelData(level)?["type"] as string;
}
