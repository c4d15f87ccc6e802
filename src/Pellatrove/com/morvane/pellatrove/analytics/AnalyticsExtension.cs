/*
 * Connects analytics commands to application events: extend takes the event command map from the
 * context's injector and hands it to analyticsCommands, which binds two analytics events and four
 * billing events to command types.
 */
using com.morvane.pellatrove.analytics.commands;
using injection;
using pellatrove.billing;

namespace com.morvane.pellatrove.analytics;

/// <summary>Binds events of the whole application to reports.</summary>
public class AnalyticsExtension : IExtension
{
    public virtual void extend(IContext context) => analyticsCommands(context.injector.Get<IEventCommandMap>());

    /// <summary>
    /// Needs only the map, so a subclass can override the bindings and leave the lookup in extend
    /// alone.
    /// </summary>
    public virtual void analyticsCommands(IEventCommandMap commandMap)
    {
        commandMap.Bind(AnalyticsEvent.SCENARIO_LOADED, typeof(AnalyticsScenarioLoadedCommand));
        commandMap.Bind(AnalyticsEvent.MAP_FPS, typeof(AnalyticsMapFPSCommand));
        commandMap.Bind(BillingApi.BILLING_FAIL, typeof(AnalyticsBillingFailCommand));
        commandMap.Bind(BillingApi.BILLING_CONFIRM, typeof(AnalyticsBillingConfirmCommand));
        commandMap.Bind(BillingApi.BILLING_CANCEL, typeof(AnalyticsBillingCancelCommand));
        commandMap.Bind(BillingApi.BILLING_SERVER, typeof(AnalyticsBillingServerCommand));
    }
}
