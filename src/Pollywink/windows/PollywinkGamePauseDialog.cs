using injection;
using pellatrove.windows.gamePauseDialog;

namespace pollywink.windows;

/// <inheritdoc/>
[ElementMoved("PopupCanvas.tfText", "PopupCanvas.tfDescr")]
public class PollywinkGamePauseDialog : GamePauseDialog;
