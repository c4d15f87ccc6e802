namespace pellatrove.social.fb;

/// <summary>Publishes what the player has achieved as a story.</summary>
[NotBuiltYet]
public static class StoryUtils
{
    public static void playLevel(int level) { }
}
