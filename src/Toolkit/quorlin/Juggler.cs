namespace quorlin;

/// <summary>Moves everything on that registered with it, once a frame.</summary>
[NotBuiltYet]
public class Juggler
{
    public virtual void add(IAnimatable @object)
    {
    }

    public virtual void remove(IAnimatable @object)
    {
    }
}
