using pellatrove.windows.mailDialog;

namespace pollywink.windows;

/// <inheritdoc/>
public class PollywinkMailDialog : MailDialog;
