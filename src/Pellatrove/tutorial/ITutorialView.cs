using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.tutorial.blockerData;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>What a lesson draws over the game.</summary>
public interface ITutorialView
{
    /// <summary>Lets somebody speak.</summary>
    /// <param name="target">What is spoken of; none for a place on the screen.</param>
    /// <param name="onButtonClick">Without it there is no button.</param>
    void showDialog(string text, TutorialActionDialogData dialogData, DisplayObject? target, Action? onButtonClick = null);

    void updateDialogTarget(DisplayObject? target);

    void hideDialog(Action? callback = null);

    /// <summary>Dims the screen, but for these cells of the board.</summary>
    /// <param name="callback">Called at once.</param>
    /// <param name="handDirection">What a hand does on a cell; none for no hand.</param>
    void drawBlockerFromPoints(List<TutorialCellData> points, Action? callback = null, string? handDirection = null,
        int handCellX = -1, int handCellY = -1);

    /// <summary>Dims the screen, but for a circle.</summary>
    /// <param name="x">The middle, from the origin of the thing.</param>
    void drawCircleBlocker(DisplayObject sprite, double x, double y, double radius, string? handDirection = null);

    /// <summary>Dims the screen, but for some circles.</summary>
    void drawMultiCircleBlocker(List<CircleBlockerData> list);

    /// <summary>Dims the screen, but for a part of the interface.</summary>
    /// <param name="bounds">From the origin of the thing.</param>
    /// <param name="quick">The same was shown before, and has another size or place now.</param>
    void drawBlockerForButton(DisplayObject sprite, Rectangle bounds, string? handDirection = null, double handX = -1,
        double handY = -1, bool quick = false);

    /// <summary>Dims the whole screen.</summary>
    void drawBlocker(float alpha = 0.5f);

    /// <param name="callback">Called when nothing is dimmed any more; never if something else is dimmed before.</param>
    void hideBlocker(Action? callback = null, bool animate = true);

    /// <summary>The window, or what is in it, has another size.</summary>
    void resize();

    /// <summary>Ends what was shown at once.</summary>
    void completeStepHand(Action? callback);

    /// <summary>Shows a swipe again and again.</summary>
    void showSwipe(SwipeAutoAnimation animator, GameStone stone, List<GameStone> list, List<GameStone> stones);

    void hideSwipe();

    /// <summary>Places the button that ends the lesson, if it is there.</summary>
    /// <param name="settings">None for its place in the layout.</param>
    void setSkipSettings(SkipSettingsData? settings);

    /// <summary>Shows the button that ends the lesson, on screens that have one.</summary>
    void showSkip(Action callback);

    void hideSkip();
    void showArrow(List<ShowArrowData> list);
    void hideArrow();

    /// <summary>Whether the last message closed by itself.</summary>
    bool isLastTimeTimeOut();

    /// <summary>Whether the lesson keeps the player from touching this point of the stage.</summary>
    bool hitBlocker(Point globalPoint);

    /// <summary>A lesson is being given in a level. Only then <see cref="hitBlocker"/> keeps the player from anything.</summary>
    bool isTutorial { set; }

    /// <param name="top">Over the dialogs.</param>
    void updateTutorialParent(bool top);
}
