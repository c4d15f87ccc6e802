namespace injection;

/// <summary>A type asked for, under a name that is mostly empty.</summary>
readonly record struct MappingKey(Type Asked, string Name)
{
    // Hashing the name too would cost more than all the rest of a look-up.
    public override int GetHashCode() => Asked.GetHashCode();
}
