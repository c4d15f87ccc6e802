using pellatrove.state;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports what is bought, and where.</summary>
[NotBuiltYet]
public static class CategoryPayments
{
    public static StateManager? stateManager;
}
