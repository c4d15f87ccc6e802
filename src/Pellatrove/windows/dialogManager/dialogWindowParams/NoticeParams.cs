using pellatrove.net;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For a short notice with one or two answers.</summary>
public record AlertDialogParams : DialogWindowParams
{
    public Action? onOk;
    public Action? onCancel;
    public string? textOk;
    public string? textCancel;
}

/// <summary>For the dialog that says that the server can't be reached.</summary>
public record ConnectDialogParams : DialogWindowParams
{
    public Action? onOk;
    public Action? onCancel;

    /// <summary>The player has too few coins for what he wants to buy.</summary>
    public bool lacksCoins;

    /// <summary>The call that failed.</summary>
    public MethodQueueNode? methodQueueNode;
}

/// <summary>For the dialog after which the game can't go on.</summary>
public record ErrorDialogWindowParams : DialogWindowParams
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

/// <summary>For the dialog that offers a newer version of the game.</summary>
public record GameUpdateParams : DialogWindowParams
{
    public string? type;

    /// <summary>The game can't go on without it.</summary>
    public bool forceUpdate;
    public string? updateBtnText;
}

/// <summary>For the dialog that leads to another game.</summary>
/// <param name="game">None lets the dialog choose.</param>
public record GameChangeWindowParams(string? game, Action? callback) : DialogWindowParams(callback);
