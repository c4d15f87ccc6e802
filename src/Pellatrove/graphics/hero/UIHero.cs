namespace pellatrove.graphics.hero;

/// <summary>The names under which the characters beside the board are made.</summary>
public static class UIHero
{
    public const string ANTAGONIST_CLASS = "AntagonistCharacter";
    public const string PROTAGONIST_CLASS = "MainCharacter";
    public const string ANTAGONIST_AI_CLASS = "BossIIAntagonistCharacter";
    public const string PROTAGONIST_AI_CLASS = "BossIIProtagonistCharacter";
}
