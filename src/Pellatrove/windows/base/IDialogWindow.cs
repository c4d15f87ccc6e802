using pellatrove.windows.dialogManager;
using quorlin.display;

namespace pellatrove.windows.@base;

/// <summary>A dialog as the dialog manager sees it.</summary>
public interface IDialogWindow
{
    /// <summary>What it was opened for.</summary>
    DialogQueueNode? queueNode { get; }

    /// <summary>It has begun to close.</summary>
    bool closed { get; }

    /// <summary>It has finished opening.</summary>
    bool opened { get; }

    void updateVisibility(bool visible);

    /// <summary>Gives the dialog what it has to show, and opens it.</summary>
    void setNode(DialogQueueNode queueNode);

    string getName();
    string getAnalyticsKey();
    void close();
    void setDialogManager(DialogManager dialogManager);
    DisplayObject getDialogContainer();

    /// <summary>One of <see cref="DialogWindowConstants"/>.</summary>
    string getDialogContainerName();

    double getDialogScale();
    void updateAlign();
    bool onEscapeButtonClicked();

    /// <returns>Seconds; so does the next.</returns>
    float playOpenTween();
    float playCloseTween();
    void playIdleTween();
}
