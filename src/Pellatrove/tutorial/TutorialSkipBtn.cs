using System;
using pellatrove.domain.tutorial;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.field.interfaces;
using quorlin.display;

namespace pellatrove.tutorial;

/// <summary>Ends a lesson.</summary>
[NotBuiltYet]
public class TutorialSkipBtn : UIButton, ITutorialSkipBtn
{
    public override void onUIInitialized()
    {
        base.onUIInitialized();
        visible = false;
    }

    public virtual DisplayObjectContainer? getBtnParent() => null;
    public virtual void showSkip(Action callback) { }
    public virtual void hide() { }
    public virtual void setUI(UIOrientation ui) { }
    public virtual void setParent(DisplayObjectContainer skipParent) { }
    public virtual void setSkipSettings(SkipSettingsData settings) { }
    public virtual void setDialog(TutorialMessage dialog) { }
    public virtual void updateScale() { }
}
