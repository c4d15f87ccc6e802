using pellatrove.domain;
using pellatrove.location;
using pellatrove.ui.map;
using quorlin.display;
using vantex.geom;

namespace pellatrove.quorlin.location;

/// <summary>What the map screen asks of the locations that it shows together on one picture.</summary>
public interface ILocation
{
    /// <summary>On the stage; none when the picture has no such place, or isn't shown.</summary>
    Point? pivot { get; }

    LocationUI locationMc { get; }
    LocationConfiguration locationConfig { get; }

    /// <summary>The first one.</summary>
    LocationData location { get; }

    /// <summary>In the order of the road.</summary>
    List<LocationData> locations { get; }

    /// <summary>The middle of all levels.</summary>
    Point center { get; }

    // The chests

    void playBonusChestIdleAnimation();
    void playBonusChestOpenAnimation();
    void playChestOpenAnimation(BillingAction? billingAction, bool isLast, Action<BillingAction?, bool>? endingCallBack);

    /// <summary>The player has won the last level.</summary>
    void playFinishLocationAnimation(Action? callback, bool bonusLocation);

    // Things that the player has won, by the number of the level

    Dictionary<string, RewardMapItem> getRewards();
    void showReward(string? id, bool visible, bool animate);
    DisplayObject? getRewardClip(string id);

    // Places and points of levels; none when the picture has no such level

    Sprite? findHolder(int lvl);
    LocationRoadPoint? findLabel(int level);
    EventRoadPoint? findLabelEvent(int level);
    LocationRoadPoint? findLabelOrEvent(int level);
    void removeRewardEventLabel(int level, bool setForce = false);
    Sprite? findMainCharacterCheckpointHolder(int level);

    void playFireworks();
    void destroy();

    /// <summary>Points at the levels in which the player can still win stars.</summary>
    void showStarsHint(LocationData location, DisplayObjectContainer hintLayer);

    void openLocationCompleteDialog(int index, Action? callback);
    void setLocationMcTouchable(bool mouseEnabled, bool mouseChildren);
    float getHeight();
    void addBubbleTouchHandler(DisplayObject? element);

    /// <summary>The location whose levels are nearest to this point of the picture.</summary>
    LocationData? getCenteredLocation(float scrollCenterX, float scrollCenterY);
}
