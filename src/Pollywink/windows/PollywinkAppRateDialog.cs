using pellatrove.windows.appRateDialog;

namespace pollywink.windows;

/// <inheritdoc/>
public class PollywinkAppRateDialog : AppRateDialog;
