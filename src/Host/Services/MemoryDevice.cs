namespace Platform;

/// <summary>A made-up device, the same on every computer. Links are only written down.</summary>
public sealed class MemoryDevice : IDevice
{
    public string Id { get; set; } = "memory-device";
    public string Language { get; set; } = "en";
    public Dictionary<DeviceFact, string> Facts { get; } = [];
    public List<string> OpenedLinks { get; } = [];

    public string Fact(DeviceFact which) => Facts.GetValueOrDefault(which, "");

    public void OpenLink(string url) => OpenedLinks.Add(url);

    public bool HasAppFor(string scheme) => false;
}
