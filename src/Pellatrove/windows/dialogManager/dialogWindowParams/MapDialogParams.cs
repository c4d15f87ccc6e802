using System;
using System.Collections.Generic;
using System.Globalization;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.domain.scenarios;
using pellatrove.ui.comix;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For a scene of the story.</summary>
public class StorylineWindowParams(List<StorylineItem> items, int level, StorylineItem? storylineItem, Action? callback)
    : DialogWindowParams(callback)
{
    public List<StorylineItem> items = items;
    public int level = level;

    /// <summary>None for all that the player has already seen.</summary>
    public StorylineItem? storylineItem = storylineItem;
}

/// <summary>For a comic strip.</summary>
public class ComixDialogParams(ComixDialogData data, Action? onComplete) : DialogWindowParams
{
    public ComixDialogData data = data;
    public Action? onComplete = onComplete;
}

/// <summary>For a dialog that plays an animation.</summary>
public class AnimationDialogParams(Action<object?>? callback, object? param) : DialogWindowParams
{
    public Action<object?>? callback1 = callback;
    public object? param = param;
}

/// <summary>For the dialog at the end of a location.</summary>
public class LocationCompleteParams(int locationId, Action? callback) : DialogWindowParams(callback)
{
    public int locationId = locationId;
}

/// <summary>For the dialog that opens a bonus location.</summary>
public class BonusLocationOpenDialogParams(LocationData locationsData) : DialogWindowParams
{
    public LocationData locationsData = locationsData;
}

/// <summary>For the dialog at the end of a bonus location.</summary>
public class BonusLocationCompleteParams(int locationId, Action? callback) : DialogWindowParams(callback)
{
    public int locationId = locationId;
}

/// <summary>For the dialog that says how many stars a bonus location still needs.</summary>
public class NoStarsWindowParams(int curStars, int needStars, int bonusLocation, Action<int>? onSuccessCallback)
    : DialogWindowParams
{
    public int curStars = curStars;
    public int needStars = needStars;
    public int bonusLocation = bonusLocation;
    public Action<int>? onSuccessCallback = onSuccessCallback;

    /// <summary>1 when there are enough; more when there are more.</summary>
    public float sizeProgress => needStars < 1 ? 1 : (float)curStars / needStars;

    public string starsProgress => string.Create(CultureInfo.InvariantCulture, $"{curStars}/{needStars}");
    public string starsProgressEmpty => string.Create(CultureInfo.InvariantCulture, $"0/{needStars}");
    public int starsRemain => needStars - curStars;
}

/// <summary>For the letter box of a location.</summary>
public class MailBoxDialogParams(MailBoxInfo mailboxInfo, int location, bool testDialog) : DialogWindowParams
{
    public MailBoxInfo mailboxInfo = mailboxInfo;
    public int location = location;
    public bool testDialog = testDialog;
}

/// <summary>For the gifts of the days in a row.</summary>
public class DailyBonusWindowParams(List<DailyBonusDayData> bonuses, int current) : DialogWindowParams
{
    public List<DailyBonusDayData> bonuses = bonuses;
    public int current = current;
}

/// <summary>For the gift after a long absence.</summary>
public class WelcomeBackWindowParams(BillingAction action, bool isLast = false, Action? callback = null)
    : DialogWindowParams(callback)
{
    public BillingAction action = action;
    public bool isLast = isLast;
}

/// <summary>For a gift of a seasonal event.</summary>
public class EventWindowParams(RewardEvent reward, bool isLast = false, Action? callback = null) : DialogWindowParams(callback)
{
    public RewardEvent reward = reward;
    public bool isLast = isLast;
}
