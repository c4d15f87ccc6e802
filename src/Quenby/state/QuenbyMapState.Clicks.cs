/*
 * Decides by the name of the clicked object what a click on the map does. The prefixes of bonus
 * places and stories are tried first, then the mailbox text anywhere in the name, and the rest
 * goes to the base class. numberIn reads the location's number out of the name. Bonus places and
 * letter boxes then weigh the player's stars against the need, while a story is told without such
 * a test.
 */
using System.Globalization;
using com.morvane.pellatrove.analytics;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.quorlin.location;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;

namespace quenby.state;

/// <remarks>This part opens bonus locations, letter boxes and the story.</remarks>
public partial class QuenbyMapState
{
    const string NUMBER = "__";

    public override void processLocationClick(DisplayObject target)
    {
        var name = target.name;
        if (name.StartsWith(LocationUI.BONUS_CLICK_AREA_PREFIX, StringComparison.Ordinal))
            bonusLocationClick(numberIn(name, LocationUI.BONUS_CLICK_AREA_PREFIX));
        else if (name.StartsWith(LocationUI.STORY_CLICK_AREA_PREFIX, StringComparison.Ordinal))
            showStroryOnClick(LocationManager.getLocationById(numberIn(name, LocationUI.STORY_CLICK_AREA_PREFIX)));
        else if (name.Contains(LocationUI.BONUS_UI_MAILBOX)) mailBoxClicked(target);
        else base.processLocationClick(target);
    }

    public virtual void bonusLocationClick(int locationNumber)
    {
        // The number is that of the location which owns the bonus place. Its numBonusLocation
        // leads on to the bonus location itself, and 0 means that there is none.
        var location = LocationManager.getLocationById(locationNumber);
        if (location.numBonusLocation == 0)
        {
            _dialogManager.createWindow(
                DialogList.ALERT_DIALOG, new AlertDialogParams { message = $"No bonus location for {locationNumber}" });
            return;
        }
        var bonus = LocationManager.getLocationById(location.numBonusLocation);
        var stars = LocationManager.getCurrentStarsByLocation(location);
        // Stars are counted at the owning location, the need is set by the bonus one. With 28 of
        // 30 stars the dialog opens, unless the user already has a record of the bonus location.
        if (stars >= bonus.needStars || _repository.user.findLocation(bonus.location) != null) checkoutToLocation(bonus.location);
        else
            _dialogManager.createWindow(
                DialogList.NO_STARS_DIALOG, new NoStarsWindowParams(stars, bonus.needStars, bonus.location, checkoutToLocation), top: true);
    }

    /// <summary>At the first location, only the beginning is told again.</summary>
    public override void showStroryOnClick(LocationData location)
    {
        var number = location.location;
        if (_repository.gameConfig.storyTexts.getStoryLine(number) is not { Count: > 0 } story) return;

        CategoryInterface.buttonClickState("Cat:" + Analytics.areaLocation(number));
        showScenarioDialog(_repository.user.findLastLevelOnLocation(number), number == 1 ? story[..1] : story, null);
    }

    public virtual void mailBoxClicked(DisplayObject target)
    {
        var number = numberIn(target.name, NUMBER);
        // A name that ends in "__-2" parses to a negative number, so the test covers more than the
        // 0 of a failed search.
        if (number <= 0 || _location.locationMc.getMailBox(number) is not { } box) return;

        if (_repository.user.findLocation(number) is { } record)
        {
            /// <summary>
            /// A rewarded box stays silent, whereas a location without a record falls through to
            /// the dialog about missing stars.
            /// </summary>
            if (record.mailboxRewarded) return;

            var location = LocationManager.getLocationById(number);
            if (LocationManager.getCurrentStarsByLocation(location) >= location.mailBox!.needStars)
            {
                box.openMailBoxDialog(target);
                box.setMailBoxEmptyness(true);
                return;
            }
        }
        box.openMailBoxNoStarsDialog();
    }

    /// <returns>What follows the text; 0 when there is none, or it is no number.</returns>
    static int numberIn(string name, string before)
    {
        // The first occurrence counts, and the whole rest must be a number: after "__", "a__12"
        // gives 12, but "a__12__3" gives 0.
        var at = name.IndexOf(before, StringComparison.Ordinal);
        return at >= 0 && int.TryParse(name.AsSpan(at + before.Length), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }
}
