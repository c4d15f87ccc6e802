/*
 * Gives each kind of report a method that does nothing. A service derives from this and overrides
 * the kinds it wants, so callers can send any report to any tracker without asking whether it is
 * supported. A new kind added here needs an empty body for the same reason.
 */
namespace com.morvane.pellatrove.analytics;

/// <summary>One service that collects reports. It takes those that it overrides.</summary>
public class Tracker
{
    public virtual void track(string category, string action, string? label, double value) { }

    public virtual void trackUser(int gender, int year, int friends, string? facebookId, string installCampaign, string? referrer) { }

    public virtual void trackDesign(string @event, double value, string? area, double x, double y) { }

    public virtual void trackBusiness(string @event, double amount, string? area) { }

    public virtual void trackError(string? message, string severity, string? area, double x, double y) { }

    public virtual void trackResource(
        string flowType, string currency, string itemType, string? itemId, double amount, string? area)
    { }

    public virtual void trackProgression(string status, List<object?> progression, double value, int attemptNum) { }
}
