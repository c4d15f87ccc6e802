using pellatrove.misc;
using pellatrove.social;

namespace pellatrove.ui.constructor.elements;

/// <summary>Asks whether friends shall hear of it. It hides while there is no way to tell them.</summary>
public class UIShareCheckBox : UICheckBox
{
    const string TEXT = "tfShare";

    public override bool @checked
    {
        get => visible && _checked;
        set => base.@checked = value;
    }

    public override void onUIInitialized() => updateVisibility();

    public virtual void updateVisibility()
    {
        if (SocialApi.getInstance().isLoginedIn && InternetExtension.isConnectionAvaliable) return;

        visible = @checked = false;
        parent?.getChildByName(TEXT)?.visible = false;
    }
}
