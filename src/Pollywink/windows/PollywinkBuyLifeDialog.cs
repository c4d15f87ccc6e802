using pellatrove.windows.buyLifeDialog;

namespace pollywink.windows;

/// <inheritdoc/>
public class PollywinkBuyLifeDialog : BuyLifeDialog;
