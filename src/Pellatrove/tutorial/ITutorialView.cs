using System;
using pellatrove.domain.tutorial;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>What a lesson draws over the game.</summary>
[NotBuiltYet]
public interface ITutorialView
{
    /// <summary>Lets somebody speak.</summary>
    /// <param name="target">What is spoken of; none for a place on the screen.</param>
    /// <param name="onButtonClick">Without it there is no button.</param>
    void showDialog(string text, TutorialActionDialogData dialogData, DisplayObject? target, Action? onButtonClick = null);

    void hideDialog(Action? callback = null);

    /// <summary>Dims the screen, but for a circle.</summary>
    /// <param name="x">The middle, from the origin of the thing.</param>
    void drawCircleBlocker(DisplayObject sprite, double x, double y, double radius, string? handDirection = null);

    /// <summary>Dims the whole screen.</summary>
    void drawBlocker(float alpha = 0.5f);

    void hideBlocker(Action? callback = null, bool animate = true);

    /// <summary>Whether the last message closed by itself.</summary>
    bool isLastTimeTimeOut();

    /// <summary>Whether the lesson keeps the player from touching this point of the stage.</summary>
    bool hitBlocker(Point globalPoint);
}
