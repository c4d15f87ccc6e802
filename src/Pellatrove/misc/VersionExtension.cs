using System.Globalization;
using Platform;

namespace pellatrove.misc;

/// <summary>Says which build of the program this is.</summary>
public static class VersionExtension
{
    const string LABEL = "release_";
    const int LABEL_LENGTH = 18;

    /// <summary>Carries a label such as "release_2026.01.31".</summary>
    public static string buildVersion => Host.Shipped.Text("version")?.Trim() ?? "Builded without version";

    /// <summary>Grows with each published build.</summary>
    public static int bundleVersion =>
        int.TryParse(Host.Shipped.Text("bundleVersion"), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 1;

    public static string version => Host.Device.Fact(DeviceFact.ProgramVersion);

    public static string versionForLog => $"{version} b{bundleVersion}";

    /// <summary>The label alone, as servers know it.</summary>
    public static string clientBuildVersion
    {
        get
        {
            var build = buildVersion;
            var start = build.IndexOf(LABEL, StringComparison.Ordinal);
            return start < 0 ? "unknown" : build[start..Math.Min(start + LABEL_LENGTH, build.Length)];
        }
    }
}
