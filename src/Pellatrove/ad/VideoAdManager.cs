using System;

namespace pellatrove.ad;

/// <summary>Shows films for which the player gets something.</summary>
[NotBuiltYet]
public class VideoAdManager
{
    /// <summary>A film is ready.</summary>
    public virtual bool isAvaliable => false;

    /// <summary>Only the first call counts.</summary>
    public virtual void initialize() { }

    /// <returns>False without a film; then nobody calls back.</returns>
    /// <param name="callback">Gets who showed it, and whether the player saw it to the end.</param>
    public virtual bool showVideoAdv(string? userId, string billingItemName, Action<string, bool>? callback) => false;

    public virtual void destroy() { }
}
