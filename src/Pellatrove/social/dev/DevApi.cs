namespace pellatrove.social.dev;

/// <summary>Stands for a page without a network, so that the game runs there: nobody is logged in, nobody has friends, and nothing is forbidden.</summary>
public class DevApi : SocialApiBase
{
    public const string NETWORK_NAME = "DEV";

    public override string? network => NETWORK_NAME;
    public override bool checkAutoLogin() => true;
    public override bool havePermission(string key) => true;
    public override bool hasInBookmarks() => true;
    public override bool haveFriends => false;
    public override int requestFriendsLimit => 0;
    public override string? bestResultAttachment() => null;
    public override string? getBoostersUnlockAttachments(string boosterName) => null;
}
