namespace pellatrove.quorlin;

/// <summary>Something loaded that its last user must let go.</summary>
public interface IDisposableAsset
{
    void dispose();
}
