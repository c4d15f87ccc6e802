namespace pellatrove.game.data;

/// <summary>Whose turn it is from now on.</summary>
public record ChangeHeroesEventData(string to)
{
    public const string ANTAGONIST = "ANTAGONIST";
    public const string PROTAGONIST = "PROTAGONIST";
}
