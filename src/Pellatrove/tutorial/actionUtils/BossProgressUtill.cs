using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Shows the player how much of the boss is left, and who watches.</summary>
public class BossProgressUtill : UiPartUtill
{
    public override DisplayObject? target => _ui.bossProgressbar as DisplayObject;

    protected override Rectangle getRectangle(DisplayObject view)
    {
        var bar = view.getBounds(view);
        return _ui.heroContainer is DisplayObject hero ? bar.union(hero.getBounds(view)) : bar;
    }
}
