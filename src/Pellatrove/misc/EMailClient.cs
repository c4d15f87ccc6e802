using Platform;

namespace pellatrove.misc;

/// <summary>Opens letters in the player's own mail program.</summary>
public static class EMailClient
{
    public static void open(string email, string subject, string body) =>
        Host.Device.OpenLink($"mailto:{email}?{part("subject=", subject)}{part("&body=", body)}");

    static string part(string name, string text) => text == "" ? "" : name + Uri.EscapeDataString(text);
}
