using pellatrove.domain.tutorial;
using pellatrove.graphics.layers;
using quorlin.display;

namespace pellatrove.tutorial;

/// <summary>Says something in a lesson.</summary>
public interface ITutorialMessage
{
    /// <param name="target">The message stands beside it; none for a place on the board or the screen.</param>
    /// <param name="onClick">Called by the button, which is there only then. Whoever is called hides the message.</param>
    /// <param name="grid">The board, for messages that stand on it.</param>
    void show(string text, TutorialActionDialogData data, DisplayObject? target, Action? onClick, CellsLayer? grid = null);

    void updateTarget(DisplayObject? target);
    void hide();
    void updatePosition();
    bool showed();

    /// <summary>A touch on it counts as one on the button.</summary>
    TutorialViewBlocker viewBlocker { set; }

    /// <summary>The last message has closed by itself.</summary>
    bool isLastTimeTimeOut();
}
