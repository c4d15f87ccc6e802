using dorrel.console;
using pellatrove.social;
using vantex.events;

namespace pellatrove;

// What the social network may tell about the player.
public partial class GameInitScenario
{
    public virtual void checkPermissions()
    {
        var social = SocialApi.getInstance();
        var missing = social.getRequiredAdditionalPermissions().FindAll(permission => !social.havePermission(permission));
        var config = ApplicationConfig.getInstance();
        Cc.logch(CHANNEL, "firstSession:", config.firstSession);
        Cc.logch(CHANNEL, "fromAppCenter:", config.fromAppCenter);
        Cc.logch(CHANNEL, "appInstalled:", config.appInstalled);

        // Newcomers see the game before anybody asks them for something.
        var isDue = config.fromAppCenter || (!config.firstSession && !config.appInstalled);
        if (missing.Count == 0 || !isDue) return;

        social.addEventListener(SocialEvent.PERMISSION_GET, permissionHandler);
        social.getPermission(missing);
    }

    public virtual void permissionHandler(Event @event)
    {
        SocialApi.getInstance().removeEventListener(SocialEvent.PERMISSION_GET, permissionHandler);
        SocialApi.getInstance().updatePermissions();
    }
}
