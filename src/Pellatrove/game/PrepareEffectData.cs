namespace pellatrove.game;

/// <summary>The reaction of one layer of a stone, to be shown before the stone explodes.</summary>
public record PrepareEffectData(PrepareEffect effect, int level)
{
    /// <summary>Views leave out the animation.</summary>
    public bool hide;
}
