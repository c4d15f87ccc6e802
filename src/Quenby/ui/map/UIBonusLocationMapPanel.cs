/*
 * Shows one of two panels, stars or levels, and swaps them through switchPanel. isOpen chooses the
 * first one. For a star's flight, prepareForStarFromLevelAnimation returns to the stars even if
 * the bonus location is already open. finishStarFromLevelAnimation then counts them and later lets
 * the levels take over.
 */
using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.domain;
using pellatrove.game;
using quorlin.display;

namespace quenby.ui.map;

/// <summary>Stands on the map beside a bonus location: the stars that open it, and once it is open, its levels.</summary>
public class UIBonusLocationMapPanel : Sprite
{
    /// <summary>Seconds.</summary>
    const float CHANGING = 0.5f;

    /// <summary>
    /// The scale to which the old panel shrinks and from which the new one grows.
    /// </summary>
    const float SMALL = 0.3f;

    /// <summary>The location to which the bonus location belongs.</summary>
    protected readonly LocationData _locationData;

    /// <summary>
    /// Stays the old panel until switchPanelComplete; during an animated change both are children.
    /// </summary>
    protected DisplayObject? _panel;

    public UIBonusLocationMapPanel(LocationData locationData)
    {
        _locationData = locationData;
        initialize();
    }

    bool isOpen => Repository.getInstance().user.findLocation(_locationData.numBonusLocation) != null;

    public virtual void initialize()
    {
        if (isOpen) switchToLevelsPanel(false);
        else switchToStarsPanel(false);
    }

    public virtual void switchToLevelsPanel(bool animate)
    {
        if (_panel is not UIBonusLocationLevelsPanel) switchPanel(new UIBonusLocationLevelsPanel(_locationData), animate);
    }

    public virtual void switchToStarsPanel(bool animate)
    {
        if (_panel is not UIBonusLocationStarsPanel) switchPanel(new UIBonusLocationStarsPanel(_locationData), animate);
    }

    public virtual void switchPanel(DisplayObject newPanel, bool animate)
    {
        addChild(newPanel);
        if (!animate)
        {
            switchPanelComplete(newPanel);
            return;
        }
        // There is no old panel the first time.
        if (_panel != null) TweenLite.to(_panel, CHANGING, new TweenLiteVars().prop("alpha", 0).scale(SMALL).ease(Back.easeOut));
        (newPanel.alpha, newPanel.scaleX, newPanel.scaleY) = (0, SMALL, SMALL);
        TweenLite.to(newPanel, CHANGING, new TweenLiteVars().prop("alpha", 1).scale(1).ease(Back.easeOut)
            .onCompleteWParams(switchPanelComplete, newPanel));
    }

    public virtual void switchPanelComplete(DisplayObject newPanel)
    {
        // The old panel must go before the field is overwritten, or the new one would be removed
        // instead.
        _panel?.removeFromParent(dispose: true);
        _panel = newPanel;
    }

    /// <param name="newStars">Those that a star still has to bring.</param>
    public virtual void prepareForStarFromLevelAnimation(int newStars)
    {
        // Must not be animated: _panel would still be the old panel on the next line, and the new
        // stars would be set nowhere.
        switchToStarsPanel(false);
        (_panel as UIBonusLocationStarsPanel)?.setNewStars(newStars, false);
    }

    public virtual void finishStarFromLevelAnimation()
    {
        (_panel as UIBonusLocationStarsPanel)?.setNewStars(0, true);
        // Waits as long as the stars panel's bar takes to grow, half a second, before the levels
        // replace it.
        Delayed.call0(CHANGING, updatePanelAfterAnimation);
    }

    public virtual void updatePanelAfterAnimation()
    {
        if (isOpen) switchToLevelsPanel(true);
    }

    public override void dispose()
    {
        Delayed.killCallsTo(updatePanelAfterAnimation);
        // Goes through the children, not just _panel, because two panels may be moving.
        foreach (var panel in children) TweenLite.killTweensOf(panel);
        base.dispose();
    }
}
