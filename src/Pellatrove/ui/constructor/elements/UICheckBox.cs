using quorlin.display;

namespace pellatrove.ui.constructor.elements;

/// <summary>A button with a mark that every click sets or takes away.</summary>
public class UICheckBox : UIButton
{
    const string ICON = "CheckIcon";

    protected DisplayObject? _checkIcon;
    protected bool _checked;

    public virtual bool @checked
    {
        get => _checked;
        set
        {
            _checked = value;
            refreshCheckState();
        }
    }

    public virtual void refreshCheckState() => _checkIcon?.visible = _checked;

    /// <summary>Listeners see the new value.</summary>
    public override void triggered()
    {
        @checked = !@checked;
        base.triggered();
    }

    public override void refreshState()
    {
        base.refreshState();
        refreshCheckState();
    }

    public override void updateStates()
    {
        _checkIcon = getChildByName(ICON);
        base.updateStates();
    }
}
