using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>The gift of the day.</summary>
[NotBuiltYet]
public class DailyBonusDialog : DialogWindowQuorlin;
