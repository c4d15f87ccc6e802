using System;
using System.Globalization;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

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
