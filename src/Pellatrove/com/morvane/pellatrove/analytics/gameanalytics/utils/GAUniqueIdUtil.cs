namespace com.morvane.pellatrove.analytics.gameanalytics.utils;

/// <summary>Makes names for devices and sessions.</summary>
public static class GAUniqueIdUtil
{
    const string DIGITS = "abcdef0123456789";

    /// <returns>Groups of 8, 4, 4, 4 and 12 hexadecimal digits.</returns>
    public static string createUnuqueId() => string.Create(36, 0, static (id, _) =>
    {
        for (var i = 0; i < id.Length; i++) id[i] = i is 8 or 13 or 18 or 23 ? '-' : DIGITS[Random.Shared.Next(DIGITS.Length)];
    });
}
