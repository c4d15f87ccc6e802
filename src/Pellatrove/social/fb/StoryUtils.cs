namespace pellatrove.social.fb;

/// <summary>Publishes what the player has achieved as a story.</summary>
[NotBuiltYet]
public static class StoryUtils
{
    public static void playLevel(int level) { }
    public static void locationComplete(int location, bool bonus, string locationTitle) { }
    public static void unlockBooster(string booster) { }
    public static void questComplete() { }
    public static void earnRewards() { }
}
