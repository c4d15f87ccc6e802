using pellatrove.assets;
using pellatrove.domain;
using pellatrove.misc;
using quorlin.display;
using vantex.geom;

namespace pellatrove.quorlin.location;

/// <remarks>This part places the levels' points, and lets them show how far the player has come.</remarks>
public partial class Location
{
    public const string DEFAULT_HOLDER = "levelLabelMc";
    public const string BONUS_HOLDER = "levelLabelBonus";
    public const string BOSS_HOLDER = "levelLabelBoss";
    public const string HARD_HOLDER = "levelLabelHard";

    /// <summary>Above a level that isn't won yet, the hand keeps clear of the point.</summary>
    const float HINT_X = 50, HINT_Y = -10, HINT_Y_UNKNOWN = 15;

    /// <summary>Puts a point on every place.</summary>
    public virtual void initDefaultLabelsState()
    {
        var chests = _repository.user.chests;
        foreach (var holder in _locationMc.children.OfType<Sprite>().Where(static child => isLevel(child.name)).ToList())
        {
            if (chests.available && chests.getRewardForLevel(LevelName.numberOf(holder.name), true) is { } reward)
                initLevelEventHolder(holder, reward.stage, chests.actionType!);
            else
                initLevelHolder(holder, null);
            _levelPointHeights.Add(new Point(holder.x + holder.width / 2, holder.y + holder.height / 2));
        }
    }

    /// <summary>Each game has points of its own.</summary>
    public virtual void initLevelHolder(Sprite levelHolder, bool? locked) { }

    public virtual void initLevelEventHolder(Sprite levelHolder, int stage, string eventType) =>
        addEventPoint(levelHolder, stage, AssetManager.common?.createRigwellAnimationClip(
            eventType + "Event", typeof(EventRoadPoint)) as EventRoadPoint);

    /// <summary>A level that was just won, or that it opened, is shown as before: the map then shows what has happened.</summary>
    public virtual void initLevelLabelsByUserLevels()
    {
        foreach (var part in _locations)
        {
            for (var level = part.levelBegin; level <= part.levelEnd && _repository.user.findLevel(level) is { } record; level++)
                showProgress(record);
        }
    }

    /// <summary>The picture for a kind of level.</summary>
    public virtual string getSkeletonName(int level)
    {
        if (!_levelsManager.hasLevel(level)) return DEFAULT_HOLDER;
        if (_levelsManager.isBossLevel(level) || _levelsManager.isBossAILevel(level)) return BOSS_HOLDER;
        if (location.isBonus) return BONUS_HOLDER;
        return _levelsManager.getIsHardLevel(level) ? HARD_HOLDER : DEFAULT_HOLDER;
    }

    public virtual Sprite? findHolder(int lvl) => _locationMc.childSprite(LevelName.of(lvl));

    public virtual LocationRoadPoint? findLabel(int level) =>
        findHolder(level)?.getChildByName(LevelName.of(level)) as LocationRoadPoint;

    public virtual EventRoadPoint? findLabelEvent(int level) =>
        findHolder(level)?.getChildByName(EVENT_PREFIX + LevelName.of(level)) as EventRoadPoint;

    public virtual LocationRoadPoint? findLabelOrEvent(int level) => findLabelEvent(level) ?? findLabel(level);

    /// <summary>The reward is taken, or its time is over: the usual point comes back.</summary>
    public virtual void removeRewardEventLabel(int level, bool setForce = false)
    {
        if (findLabelEvent(level) is not { } point || findHolder(level) is not { } holder) return;

        point.removeFromParent(true);
        var record = _repository.user.findLevel(level);
        initLevelHolder(holder, setForce || record != null);
        if (record != null) showProgress(record);
    }

    public virtual Sprite? findMainCharacterCheckpointHolder(int level) =>
        _locationMc.childSprite("mainCharacterCheckpoint" + TextForm.of(level));

    public virtual void showStarsHint(LocationData location, DisplayObjectContainer hintLayer)
    {
        hintLayer.removeChildren(dispose: true);
        for (var level = location.levelBegin; level <= location.levelEnd; level++)
        {
            var record = _repository.user.findLevel(level);
            if (record is { star: >= 3 } || findLabelOrEvent(level) is not { parent: { } holder } point) continue;
            if (AssetManager.common?.createRigwellAnimationClip("HelperHand") is not { } hand) continue;

            hand.gotoAndPlay("arrow");
            hand.rotation = MathF.PI;
            var place = new Point(point.x + HINT_X, point.y + (record == null ? HINT_Y_UNKNOWN : HINT_Y));
            place = hintLayer.globalToLocal(holder.localToGlobal(place));
            (hand.x, hand.y) = (place.x, place.y);
            hintLayer.addChild(hand);
        }
    }

    /// <summary>It has no picture for a locked level, so its number is there from the beginning.</summary>
    protected static void addEventPoint(Sprite levelHolder, int stage, EventRoadPoint? point)
    {
        if (point == null) return;

        point.setTime();
        point.name = EVENT_PREFIX + levelHolder.name;
        point.setStage(stage);
        point.setText(UserLevel.idToName(LevelName.numberOf(levelHolder.name)));
        levelHolder.addChild(point);
    }

    void showProgress(UserLevel record)
    {
        if (findLabelOrEvent(record.level) is not { } point) return;

        var result = _repository.levelResult;
        var isJustWon = result.result == LevelResultDO.WIN_RESULT && result.endedLevel?.level == record.level;
        if (result.openedLevel?.level == record.level && !record.completed) point.setStateLocked();
        else point.setStateStar(isJustWon ? 0 : record.star, false);
        point.setText(record.name);
    }

    static bool isLevel(string name) => name.StartsWith(LevelName.PREFIX, StringComparison.Ordinal);
}
