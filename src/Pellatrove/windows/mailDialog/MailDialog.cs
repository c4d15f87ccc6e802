using pellatrove.windows.@base;

namespace pellatrove.windows.mailDialog;

/// <summary>Letters and presents of friends.</summary>
[NotBuiltYet]
public class MailDialog : DialogWindowQuorlin;
