using pellatrove.domain;
using quorlin.display;

namespace pellatrove.windows.eventDialog;

/// <summary>What the dialogs of an event have in common.</summary>
static class EventPictures
{
    public static string pathOf(UserRewardEvent @event) => $"misc/actionsResources/Events/{@event.actionType}/";

    /// <summary>Its feet are where its place is.</summary>
    public static void stand(DisplayObject picture) => (picture.x, picture.y) = (-picture.width / 2, -picture.height);

    public static int secondsUntil(double time) => (int)((time - Repository.getInstance().timeUtil.serverTimeMs) / 1000);
}
