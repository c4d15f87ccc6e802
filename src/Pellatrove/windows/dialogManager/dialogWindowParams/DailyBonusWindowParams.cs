using System.Collections.Generic;
using pellatrove.domain;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the gifts of the days in a row.</summary>
public class DailyBonusWindowParams(List<DailyBonusDayData> bonuses, int current) : DialogWindowParams
{
    public List<DailyBonusDayData> bonuses = bonuses;
    public int current = current;
}
