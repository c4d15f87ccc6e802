using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.locale;
using pellatrove.ui;
using pellatrove.ui.constructor;

namespace pellatrove.graphics.fish;

/// <summary>What a friend calls from his ball of milk.</summary>
public class FriendHelpHintObject : UIConstructor
{
    public const string TEMPLATE = "friendHelpBubble.json";

    /// <summary>Seconds in which it pops up, and in which it shrinks.</summary>
    const float DURATION = 0.3f;

    public FriendHelpHintObject()
    {
        setAtlases(AtlasManager.uiAtlases);
        buildOrUpdateUI(UITemplateManager.screenTemplate(TEMPLATE));
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        getTextField("tfTxt")!.text = T.domainText("friendHelp", "hint");
    }

    public virtual void start()
    {
        scaleX = scaleY = 0;
        TweenLite.to(this, DURATION, new TweenLiteVars().scale(1).ease(Back.easeOut));
    }

    public virtual void end()
    {
        TweenLite.killTweensOf(this);
        TweenLite.to(this, DURATION, new TweenLiteVars().scale(0).ease(Back.easeIn).onComplete(remove));
    }

    public virtual void remove() => removeFromParent(dispose: true);

    public override void dispose()
    {
        TweenLite.killTweensOf(this);
        base.dispose();
    }
}
