/*
 * Shows a booster's count, or an add button in its place when the count is zero, and marks the
 * button as selected with a glow. The template injector fills the element fields first;
 * postConstruct then sets the unselected state. After that, setText and setVisible both pass
 * through updateAddButton, which chooses between number and add button from the stored count.
 */
using System.Globalization;
using injection;
using pellatrove.assets;
using pellatrove.quorlin.animation;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;

namespace pellatrove.ui.field;

/// <summary>The button of a booster, with the number that the player has.</summary>
public class BoosterButton : UIButton, IRewardPanel
{
    public const string ANIMATION_NAME = "AnimBoosterGlow";

    const string ICON = "BoosterIcon";

    [Element("BoosterContent.BoosterCount")] public DisplayObject? boosterCount;
    [Element("BoosterContent.BoosterCount.tfCount")] public TextField? tfCount;
    [Element("BoosterContent")] public UIElement content;

    /// <summary>Stands in the place of the number when there are none.</summary>
    [Element("BoosterContent.BoosterBtnAdd")] public DisplayObject? addButton;

    [Element("BoosterGlow")] public DisplayObject? glow;
    [Element("ContainerAnimBoosterGlow")] public DisplayObjectContainer? animGlow;

    protected bool _visible = true, _locked;
    protected int _count;
    protected string? _boosterName;
    protected RigwellAnimationClip? _animation;

    /// <summary>Where rewards fly to.</summary>
    public virtual DisplayObject getTargetIcon()
    {
        // Looks only at direct children of the content and takes the first whose name contains the
        // icon name; without one, the whole content is the target.
        for (var i = 0; i < content.numChildren; i++)
            if (content.getChildAt(i) is var child && child.name.Contains(ICON)) return child;
        return content;
    }

    [AfterInjection]
    public virtual void postConstruct() => setSelected(false);

    public virtual void setText(string boosterName, int count)
    {
        (_boosterName, _count) = (boosterName, count);
        tfCount?.text = count.ToString(CultureInfo.InvariantCulture);
        updateAddButton();
    }

    public virtual void setLocked(bool locked)
    {
        enabled = !locked;
        // The number and the add button lie inside the content, so they vanish with it while the
        // button itself stays.
        content.visible = !locked;
        glow?.visible = false;
    }

    public virtual void setVisible(bool visible)
    {
        this.visible = _visible = visible;
        glow?.visible = false;
        updateAddButton();
    }

    public virtual void updateAddButton()
    {
        // Without an add button the number stays as it is, even at 0.
        if (addButton == null) return;

        addButton.visible = _count == 0;
        boosterCount?.visible = _count > 0;
    }

    public virtual void disableButtons() { }
    public virtual void addHints() { }

    public virtual void setSelected(bool value)
    {
        glow?.visible = value;
        // A clip exists only while selected, so repeating the same state neither adds a second
        // clip nor disposes one twice.
        if (animGlow == null || value == (_animation != null)) return;

        if (value)
        {
            _animation = AssetManager.common?.createRigwellAnimationClip(ANIMATION_NAME);
            // With no clip the field stays null, so the next selection tries again.
            if (_animation == null) return;
            _animation.gotoAndPlay(ANIMATION_NAME);
            animGlow.addChild(_animation);
            return;
        }
        _animation!.removeFromParent(dispose: true);
        _animation = null;
    }
}
