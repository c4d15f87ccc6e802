using dorrel.console;
using pellatrove.quorlin;

namespace pellatrove.location;

/// <summary>Knows the special levels of a location from the levels themselves.</summary>
public class LocationLevesXmlDescription(IAssetWrapper lib, LevelsManager manager) : ILocationLevesDescription
{
    public const string HARD_LEVEL_TAG = "<hardLevel>1</hardLevel>";

    protected IAssetWrapper _lib = lib;
    protected LevelsManager _manager = manager;

    public virtual bool isBossLevel(int level) => hasGoal(level, LocationLevesJsonDescription.LEVEL_TYPE_BOSS_FIGHT);
    public virtual bool isBossAILevel(int level) => hasGoal(level, LocationLevesJsonDescription.LEVEL_TYPE_BOSS_FIGHT_AI);

    public virtual bool isHardLevel(int level) => read(() =>
    {
        var text = _manager.getLevelData(level, false);
        return text.StartsWith('<') ? text.Contains(HARD_LEVEL_TAG) : _manager.getLevelDataSources(level).hardLevel;
    });

    bool hasGoal(int level, string type) =>
        read(() => _manager.getLevelRequirements(level).Exists(goal => goal.getType() == type));

    /// <summary>An unreadable level looks like an ordinary one: the map shows them all.</summary>
    static bool read(Func<bool> question)
    {
        try
        {
            return question();
        }
        catch (LevelFileException fault)
        {
            Cc.error(fault.Message);
            return false;
        }
    }
}
