namespace pellatrove.game;

/// <summary>A mark on a cell that only its view knows.</summary>
public class AddedCellEffect(string typeEffect)
{
    /// <summary>A glass stone broke here and left a puddle.</summary>
    public static readonly AddedCellEffect PUDLE = new("pudle");

    public string typeEffect { get; } = typeEffect;
}
