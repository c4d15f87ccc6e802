/*
 * Shows a location's stars against the number its bonus location needs, as text and as a bar.
 * updateStars works both out afresh, when the layout is built and whenever setNewStars changes how
 * many stars to hold back. Only the bar is animated; the text changes at once.
 */
using corvant;
using corvant.data;
using injection;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.ui;
using pellatrove.ui.constructor;
using quorlin.display;
using quorlin.text;

namespace quenby.ui.map;

/// <summary>Counts the stars that open a bonus location.</summary>
public class UIBonusLocationStarsPanel : UIConstructor
{
    public const string TEMPLATE = "BonusStarsBlock.json";

    /// <summary>The bar's width without stars, and with all of them.</summary>
    public const int PROGRESS_BAR_MIN = 50, PROGRESS_BAR_MAX = 328;

    /// <summary>Seconds.</summary>
    const float GROWING = 0.5f;

    [Element("tfCount")] protected TextField _starsCount;
    [Element("ClapsProgressBar")] protected DisplayObject _progressBar;

    protected readonly LocationData _locationData;

    /// <summary>Those that aren't counted yet.</summary>
    protected int _newStars;

    public UIBonusLocationStarsPanel(LocationData locationData)
    {
        (_locationData, touchable) = (locationData, false);
        setAtlases(AtlasManager.uiAtlases);
        buildOrUpdateUI(UITemplateManager.screenTemplate(TEMPLATE));
    }

    public override void onUIInitialized() => updateStars(false);

    public virtual void setNewStars(int newStars, bool animate)
    {
        _newStars = newStars;
        updateStars(animate);
    }

    public virtual void updateStars(bool animate)
    {
        var need = LocationManager.getLocationById(_locationData.numBonusLocation).needStars;
        // With 20 needed, 21 collected and 2 held back, this shows 19; with none held back it
        // stops at 20.
        var shown = Math.Max(0, Math.Min(need, LocationManager.getCurrentStarsByLocation(_locationData) - _newStars));
        _starsCount.text = $"{shown}/{need}";

        // Where no stars are needed the bar is full, which also avoids dividing by zero.
        var share = need > 0 ? (float)shown / need : 1;
        // Half of the stars give 0.5 * 278 + 50 = 189.
        var width = share * (PROGRESS_BAR_MAX - PROGRESS_BAR_MIN) + PROGRESS_BAR_MIN;
        // An earlier animation would keep overwriting the new width.
        TweenLite.killTweensOf(_progressBar);
        if (animate) TweenLite.to(_progressBar, GROWING, new TweenLiteVars().prop("width", width));
        else _progressBar.width = width;
    }

    public override void dispose()
    {
        TweenLite.killTweensOf(_progressBar);
        base.dispose();
    }
}
