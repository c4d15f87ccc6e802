using System;
using System.Collections.Generic;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.ui.map;
using quorlin.display;
using vantex.geom;

namespace pellatrove.quorlin.location;

/// <summary>The picture of a group of locations on the map.</summary>
[NotBuiltYet]
public class Location(
    AssetsLibrary? locationGraphics, LocationConfiguration locationConfig, List<LocationData> locations, LevelsManager levelsManager)
    : ILocation
{
    public AssetsLibrary? locationGraphics { get; } = locationGraphics;
    public LevelsManager levelsManager { get; } = levelsManager;
    public virtual LocationConfiguration locationConfig { get; } = locationConfig;
    public virtual List<LocationData> locations { get; } = locations;
    public virtual LocationData location => locations[0];
    public virtual LocationUI locationMc => throw new NotImplementedException();
    public virtual Point? pivot => null;
    public virtual Point center { get; } = new(0, 0);

    public virtual void playBonusChestIdleAnimation() { }
    public virtual void playBonusChestOpenAnimation() { }

    public virtual void playChestOpenAnimation(
        BillingAction? billingAction, bool isLast, Action<BillingAction?, bool>? endingCallBack) =>
        endingCallBack?.Invoke(billingAction, isLast);

    public virtual void playFinishLocationAnimation(Action? callback, bool bonusLocation) => callback?.Invoke();
    public virtual Dictionary<string, RewardMapItem> getRewards() => [];
    public virtual void showReward(string id, bool visible, bool animate) { }
    public virtual DisplayObject? getRewardClip(string id) => null;
    public virtual Sprite? findHolder(int lvl) => null;
    public virtual LocationRoadPoint? findLabel(int level) => null;
    public virtual EventRoadPoint? findLabelEvent(int level) => null;
    public virtual LocationRoadPoint? findLabelOrEvent(int level) => null;
    public virtual void removeRewardEventLabel(int level, bool setForce) { }
    public virtual Sprite? findMainCharacterCheckpointHolder(int level) => null;
    public virtual void playFireworks() { }
    public virtual void destroy() { }
    public virtual void showStarsHint(LocationData location, DisplayObjectContainer hintLayer) { }
    public virtual void openLocationCompleteDialog(int index, Action? callback) => callback?.Invoke();
    public virtual void setLocationMcTouchable(bool mouseEnabled, bool mouseChildren) { }
    public virtual float getHeight() => 0;
    public virtual void addBubbleTouchHandler(DisplayObject element) { }
    public virtual LocationData? getCenteredLocation(float scrollCenterX, float scrollCenterY) => location;
}
