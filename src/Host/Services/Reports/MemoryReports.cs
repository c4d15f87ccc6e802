namespace Platform;

/// <summary>Reports that are only written down.</summary>
public sealed class MemoryReports : IReports
{
    public List<(string Service, string What, string Details)> All { get; } = [];

    public void Add(string service, string what, string details) => All.Add((service, what, details));
}
