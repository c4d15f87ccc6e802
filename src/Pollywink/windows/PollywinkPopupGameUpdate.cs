using pellatrove.windows.popupGameUpdate;

namespace pollywink.windows;

/// <inheritdoc/>
public class PollywinkPopupGameUpdate : PopupGameUpdate;
