using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that leads to another game.</summary>
/// <param name="game">None lets the dialog choose.</param>
public class GameChangeWindowParams(string? game, Action? callback) : DialogWindowParams(callback)
{
    public string? game = game;
}
