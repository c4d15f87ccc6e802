using pellatrove.assets;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.quorlin.location;
using quenby.location;
using quorlin.display;

namespace quenby.quorlin.location;

/// <summary>The locations of one of this game's maps.</summary>
public class QuenbyLocation(
    AssetsLibrary locationGraphics, LocationConfiguration locationConfig, List<LocationData> locations, LevelsManager levelsManager)
    : Location(locationGraphics, locationConfig, locations, levelsManager)
{
    public const string BOSS_AI_HOLDER = "levelLabelBonusBoss";

    const string EVENT = "Event", USUAL_EVENT = UserRewardEvent.EVENT + EVENT;

    public override LocationUI createLocationUI() => new QuenbyLocationUI(this);

    public override string getSkeletonName(int level) =>
        _levelsManager.hasLevel(level) && _levelsManager.isBossAILevel(level) ? BOSS_AI_HOLDER : base.getSkeletonName(level);

    /// <param name="locked">Has no effect: a point stays locked until it is told the player's progress.</param>
    public override void initLevelHolder(Sprite levelHolder, bool? locked)
    {
        if (create<QuenbyLocationRoadPoint>(getSkeletonName(LevelName.numberOf(levelHolder.name))) is not { } point) return;

        point.name = levelHolder.name;
        point.setStateLocked();
        levelHolder.addChild(point);
    }

    /// <summary>A season without a picture of its own has the usual one.</summary>
    public override void initLevelEventHolder(Sprite levelHolder, int stage, string eventType) => addEventPoint(
        levelHolder, stage, create<QuenbyEventRoadPoint>(eventType + EVENT) ?? create<QuenbyEventRoadPoint>(USUAL_EVENT));

    static T? create<T>(string clip) where T : LocationRoadPoint =>
        AssetManager.common?.createRigwellAnimationClip(clip, typeof(T)) as T;
}
