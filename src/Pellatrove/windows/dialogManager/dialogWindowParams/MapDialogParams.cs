using System.Globalization;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.domain.scenarios;
using pellatrove.ui.comix;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For a scene of the story.</summary>
/// <param name="storylineItem">None for all that the player has already seen.</param>
public record StorylineWindowParams(List<StorylineItem> items, int level, StorylineItem? storylineItem, Action? callback)
    : DialogWindowParams(callback);

/// <summary>For a comic strip.</summary>
public record ComixDialogParams(ComixDialogData data, Action? onComplete) : DialogWindowParams;

/// <summary>For a dialog that plays an animation.</summary>
public record AnimationDialogParams(Action<object?>? callback1, object? param) : DialogWindowParams;

/// <summary>For the dialog at the end of a location.</summary>
public record LocationCompleteParams(int locationId, Action? callback) : DialogWindowParams(callback);

/// <summary>For the dialog that opens a bonus location.</summary>
public record BonusLocationOpenDialogParams(LocationData locationsData) : DialogWindowParams;

/// <summary>For the dialog at the end of a bonus location.</summary>
public record BonusLocationCompleteParams(int locationId, Action? callback) : DialogWindowParams(callback);

/// <summary>For the dialog that says how many stars a bonus location still needs.</summary>
public record NoStarsWindowParams(int curStars, int needStars, int bonusLocation, Action<int>? onSuccessCallback)
    : DialogWindowParams
{
    /// <summary>1 when there are enough; more when there are more.</summary>
    public float sizeProgress => needStars < 1 ? 1 : (float)curStars / needStars;

    public string starsProgress => string.Create(CultureInfo.InvariantCulture, $"{curStars}/{needStars}");
    public string starsProgressEmpty => string.Create(CultureInfo.InvariantCulture, $"0/{needStars}");
    public int starsRemain => needStars - curStars;
}

/// <summary>For the letter box of a location.</summary>
public record MailBoxDialogParams(MailBoxInfo mailboxInfo, int location, bool testDialog) : DialogWindowParams;

/// <summary>For the gifts of the days in a row.</summary>
public record DailyBonusWindowParams(List<DailyBonusDayData> bonuses, int current) : DialogWindowParams;

/// <summary>For the gift after a long absence.</summary>
public record WelcomeBackWindowParams(BillingAction action, bool isLast = false, Action? callback = null)
    : DialogWindowParams(callback);

/// <summary>For a gift of a seasonal event.</summary>
public record EventWindowParams(RewardEvent reward, bool isLast = false, Action? callback = null) : DialogWindowParams(callback);
