namespace pellatrove.game;

/// <summary>What one blast does to one stone and its cell.</summary>
[NotBuiltYet]
public class Explosion(GameStone stone, ExplosionEffect? effect = null, ExplosionEffect? parentEffect = null,
    GameStone? spawnStone = null, object? data = null)
{
    public GameStone stone { get; set; } = stone;
    public ExplosionEffect effect { get; set; } = effect ?? ExplosionEffect.NONE;
    public virtual ExplosionEffect parentEffect { get; set; } = parentEffect ?? ExplosionEffect.NONE;
    public virtual GameStone? spawnStone { get; set; } = spawnStone;
    public virtual object? data { get; set; } = data;
}
