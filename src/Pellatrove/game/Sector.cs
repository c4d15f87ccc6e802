namespace pellatrove.game;

/// <summary>The angles, in radians and both ends included, that stand for a direction when a stone is dragged.</summary>
public class Sector(Direction direction, float from, float to)
{
    readonly Direction _direction = direction;
    readonly float _from = from;
    readonly float _to = to;

    public virtual Direction direction() => _direction;
    public virtual float from() => _from;
    public virtual float to() => _to;
}
