using injection;
using pellatrove.ui.constructor.elements;
using quenby.ui.menu;
using quorlin.display;
using quorlin.text;

namespace quenby.windows.mapMenuDialog;

/// <summary>Leads to a page of the dialog, and looks different while that page is open.</summary>
public class QuenbyMapMenuTabButton : UIButton
{
    const string ACTIVE = "active";

    protected DisplayObject? _activeState;
    protected bool _isActive;

    /// <summary>Its page is open.</summary>
    public virtual bool active
    {
        get => _isActive;
        set
        {
            _isActive = value;
            refreshState();
        }
    }

    public override void updateStates()
    {
        _activeState = getChildByName(ACTIVE);
        base.updateStates();
    }

    public override void setStateTexture(DisplayObject? art)
    {
        _activeState?.visible = false;
        base.setStateTexture(_isActive && _activeState != null ? _activeState : art);
    }
}

/// <summary>Leads to the letters, and says how many there are.</summary>
public class QuenbyMapMenuTabMailButton : QuenbyMapMenuTabButton
{
    [Element("NewMail")] protected DisplayObject _newMail;
    [Element("NewMail.tfCount")] protected TextField _tfCount;

    protected QuenbyMailButton _mailButton;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _mailButton = new QuenbyMailButton { touchable = false };
        _mailButton.setBadge(_newMail, _tfCount);
        addChild(_mailButton);
        _mailButton.onUIInitialized();
    }
}
