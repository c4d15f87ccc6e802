using pellatrove.windows;

namespace pollywink.windows;

/// <inheritdoc/>
public class PollywinkBoosterBuyDialog : BoosterBuyDialog;
