using pellatrove.windows.@base;

namespace quenby.windows.mapMenuDialog;

/// <summary>The dialog that holds the whole menu of the map, a tab for each page.</summary>
[NotBuiltYet]
public class QuenbyMapMenuDialog : DialogWindowQuorlin;
