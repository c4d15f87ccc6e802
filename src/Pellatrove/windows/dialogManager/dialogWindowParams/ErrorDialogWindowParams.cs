using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog after which the game can't go on.</summary>
public class ErrorDialogWindowParams : DialogWindowParams
{
    /// <summary>Whatever is known: an exception, an event or a text.</summary>
    public object? error;

    /// <summary>Where it happened.</summary>
    public string? place;

    public ErrorDialogWindowParams(Action? callback, string? title, string? message, object? error, string? place)
        : base(callback)
    {
        (this.title, this.message) = (title, message);
        (this.error, this.place) = (error, place);
    }
}
