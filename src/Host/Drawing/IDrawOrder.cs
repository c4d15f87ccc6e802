namespace Platform;

/// <summary>Decides in which order a node's subtree is drawn.</summary>
public interface IDrawOrder
{
    /// <summary>Hands the subtree's painters to the list, the lowest first. Called once a frame for a node that is shown.</summary>
    void Fill(DrawList list);
}
