namespace pellatrove.game;

/// <summary>A stone's kind, effect and layers at one moment, to be written back onto a stone later.</summary>
/// <remarks>It keeps the kind that the stone counts as, so a red super stone comes back as a super stone without its colour.</remarks>
public class StoneSnapshot(GameStone stone, string? reasonName)
{
    public string? reasonName { get; } = reasonName;
    public int level { get; } = stone.level;
    public int netLevel { get; } = stone.netLevel;
    public int amberLevel { get; } = stone.amberLevel;
    public int sandLevel { get; } = stone.sandLevel;
    public bool mark { get; } = stone.mark;
    public StoneType stoneType { get; } = stone.stoneType;
    public StoneEffect effect { get; } = stone.effect;
    public int inkElementLevel { get; } = stone.inkElementLevel;

    public virtual void applyToStone(GameStone? stone)
    {
        if (stone == null)
            return;
        stone.stoneType = stoneType;
        stone.effect = effect;
        stone.setLevel(level); // after the effect, which may have changed it
        stone.netLevel = netLevel;
        stone.amberLevel = amberLevel;
        stone.sandLevel = sandLevel;
        stone.mark = mark;
        stone.inkElementLevel = inkElementLevel;
    }
}
