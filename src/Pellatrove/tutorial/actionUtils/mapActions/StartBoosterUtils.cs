using corvant;
using corvant.data;
using injection;
using pellatrove.domain;
using pellatrove.sound;
using pellatrove.ui.field.quorlinImp.items;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.actionUtils.mapActions;

/// <summary>Lets the player touch only one booster in the dialog before a level.</summary>
public class StartBoosterSelectUtill : TutorialMapActionUtil
{
    public override DisplayObject? target => _constructor.getDialogTarget(_actionsData);

    public override bool isPossible => target != null;

    public override void execute(Action callback)
    {
        _constructor.freeDialog();
        var (width, height) = (target!.width, target.height);
        _tutorialView.drawBlockerForButton(target, new Rectangle(0, 0, width, height), HelpersHand.TAP, width / 2, height / 2);
        Repository.getInstance().soundManager.playSound(Sounds.CLEW_APPEAR);
    }
}

/// <summary>Lets a booster in that dialog beat like a heart.</summary>
public class StartBoosterAnimateUtil : TutorialMapActionUtil
{
    const float SIZE = 1.15f, BEAT = 0.5f;
    const int BEATS = 6;

    Image? _icon;

    public override bool isPossible => icon != null;

    Image? icon => (_constructor.getDialogTarget(_actionsData) as StartBoosterTile)?.icon();

    public override void execute(Action callback)
    {
        _icon = icon;
        TweenLite.to(_icon!, BEAT, new TweenMaxVars().repeat(BEATS).yoyo(true).prop("scaleX", SIZE).prop("scaleY", SIZE));
    }

    public override void dispose()
    {
        if (_icon != null) TweenLite.killTweensOf(_icon);
        _icon = null;
    }
}

/// <summary>Opens the shop for a booster.</summary>
public class BuyBoosterUtil : TutorialMapActionUtil
{
    [Injected] protected DialogManager _dialogManager;

    public override bool isPossible => _dialogManager.hasWindow(DialogList.BOOSTER_SHOP) && !_dialogManager.isWindowOpened(DialogList.BOOSTER_SHOP);

    public override void execute(Action callback) =>
        _dialogManager.createWindow(DialogList.BOOSTER_SHOP, new BoosterBuyWindowParams(_actionsData.booster!), top: true);
}
