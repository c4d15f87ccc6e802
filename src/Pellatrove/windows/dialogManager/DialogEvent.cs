using vantex.events;

namespace pellatrove.windows.dialogManager;

/// <summary>Tells the whole game about its dialogs.</summary>
public class DialogEvent(string typeEvent, DialogQueueNode queueNode) : Event(typeEvent)
{
    /// <summary>It was asked for, and may have to wait.</summary>
    public const string CREATE_DIALOG = "createDialog";

    public const string OPEN_DIALOG = "openDialog";

    /// <summary>It has finished closing.</summary>
    public const string CLOSE_DIALOG = "closeDialog";

    public DialogQueueNode queueNode = queueNode;
}
