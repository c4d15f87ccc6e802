using injection;
using pellatrove.domain;
using pellatrove.ui.menu;
using quorlin.display;

namespace quenby.ui.menu;

/// <summary>The shop's present offer, with the time that is left as a clock shows it.</summary>
public class UIActionButtonQuenby : UIActionButton
{
    /// <summary>For an offer that stays.</summary>
    [Element("InfiniteSaleBg")] protected DisplayObject? _infiniteSale;

    public override void updateTime(float time)
    {
        base.updateTime(time);
        _infiniteSale?.visible = expires == 0;
    }

    public override string getFomatedTime(int seconds) => TimeUtil.formatDynamicDateNumbers(seconds);
}

/// <summary>The chests of the season, with the time that is left as a clock shows it.</summary>
public class UIEventButtonQuenby : UIEventButton
{
    public override string getFomatedTime(int seconds) => TimeUtil.formatDynamicDateNumbers(seconds);
}
