namespace pellatrove.game.collectorCheckers;

/// <summary>Tells from a combination's shape whether it creates a certain bonus.</summary>
public abstract class BaseCollecttorChecker(StoneEffect effect)
{
    public virtual StoneEffect getEffect() => effect;

    public abstract bool check(Combination combination);
}
