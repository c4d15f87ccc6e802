using System.Globalization;
using System.Runtime.CompilerServices;

static class AnyLanguage
{
    /// <summary>Tests write numbers as text, which must look the same in whatever language the computer speaks.</summary>
    [ModuleInitializer]
    public static void Begin() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
