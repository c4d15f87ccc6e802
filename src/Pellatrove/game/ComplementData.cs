using pellatrove.locale;

namespace pellatrove.game;

/// <summary>A praise or an announcement over the board.</summary>
public class ComplementData(int id, int from, string textId, int color)
{
    public const string TRANSLATION_DOMAIN = "complements";

    public static readonly ComplementData USER_TURN = new(6, 0, "5", 0);
    public static readonly ComplementData BOSS_TURN = new(5, 0, "6", 0);
    public static readonly ComplementData WELL_PLAYED = new(7, 0, "7", 0);

    /// <summary>Also tells which sound goes with it, counted from 1.</summary>
    public int id { get; } = id;

    /// <summary>The lowest score of a move that earns it.</summary>
    public int from { get; } = from;

    /// <summary>In the player's language.</summary>
    public string text => T.domainText(TRANSLATION_DOMAIN, textId);

    /// <summary>0xRRGGBB.</summary>
    public int color { get; } = color;
}
