using System;
using pellatrove.domain.tutorial;
using quorlin.display;

namespace pellatrove.tutorial;

/// <summary>Says something in a lesson.</summary>
[NotBuiltYet]
public interface ITutorialMessage
{
    /// <param name="target">The message stands beside it; none for a place on the screen.</param>
    /// <param name="onClick">Called by the button, which is there only then. Whoever is called hides the message.</param>
    void show(string text, TutorialActionDialogData data, DisplayObject? target, Action? onClick);

    void hide();
    void updatePosition();
    bool showed();

    /// <summary>A touch on it counts as one on the button.</summary>
    TutorialViewBlocker viewBlocker { set; }

    /// <summary>The last message has closed by itself.</summary>
    bool isLastTimeTimeOut();
}
