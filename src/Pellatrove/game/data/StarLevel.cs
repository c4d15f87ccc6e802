namespace pellatrove.game.data;

/// <summary>The star that a level's result earns.</summary>
public class StarLevel
{
    public const int GOLD_INDEX = 3;

    public static readonly StarLevel NONE = new("starNone", 0);
    public static readonly StarLevel BRONZE = new("starBronze", 1);
    public static readonly StarLevel SILVER = new("starSilver", 2);
    public static readonly StarLevel GOLD = new("starGold", GOLD_INDEX);

    /// <summary>Every star at the place of its value.</summary>
    public static readonly List<StarLevel> STARS = [NONE, BRONZE, SILVER, GOLD];

    StarLevel(string name, int value) => (this.name, this.value) = (name, value);

    public string name { get; }
    public int value { get; }

    public static StarLevel? byIndex(int index) => 0 <= index && index < STARS.Count ? STARS[index] : null;

    public static StarLevel getStar(int scores, int gold, int silver, int bronze) =>
        scores >= gold ? GOLD : scores >= silver ? SILVER : scores >= bronze ? BRONZE : NONE;
}
