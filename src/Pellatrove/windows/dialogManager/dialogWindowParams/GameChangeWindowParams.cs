using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that leads to another game.</summary>
public class GameChangeWindowParams(string game, Action? callback) : DialogWindowParams(callback)
{
    public string game = game;
}
