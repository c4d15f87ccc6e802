namespace Platform;

/// <summary>Takes what the game would tell services that a computer doesn't have. It never fails, and never keeps a frame waiting.</summary>
public interface IReports
{
    /// <param name="service">Whom it is for.</param>
    /// <param name="details">As JSON, or a plain value.</param>
    void Add(string service, string what, string details);
}
