/*
 * Shows the player's current billing action as a button with a countdown. The base class gets the
 * end time and the condition for showing from the two overridden properties, which both read
 * _action. That field is filled once, in onUIInitialized, and is null before. The first update
 * that finds the offer visible starts loading two images, one for each look of the button, and
 * each is put into its container when it arrives.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.loader;
using pellatrove.locale;
using pellatrove.quorlin.images;
using quorlin.display;
using quorlin.text;

namespace pellatrove.ui.menu;

/// <summary>Leads to the present offer of the shop, and counts the time that is left.</summary>
public class UIActionButton : CountdownButton
{
    [Element("tfTitle")] protected TextField? tfTitle;
    [Element("up.ContainerSaleIconUp")] protected DisplayObjectContainer? _containerSaleIconUp;
    [Element("over.ContainerSaleIconOver")] protected DisplayObjectContainer? _containerSaleIconOver;

    protected ImageLoader? _imageLoaderUp, _imageLoaderOver;
    protected BillingAction? _action;

    protected override double expires => _action?.expires ?? 0;
    protected override bool isOffered => checkSaleVisible();

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _action = _repository.user.billingAction;
        onLangChanged();
        // Must follow the assignment of _action, since checkSaleVisible is false while that is
        // null.
        update();
    }

    public override void onLangChanged() => tfTitle?.text = T.domainText("common", "action");

    public override void update()
    {
        if (checkSaleVisible()) loadImages();
        base.update();
    }

    /// <summary>
    /// An action with expires at 0 is shown only if it is a payment action. The others need an end
    /// time above 0, and all must be available.
    /// </summary>
    public virtual bool checkSaleVisible() => _action is { available: true } && (_action.expires > 0 || _action.isPaymentAction);

    public virtual string getImagesPath()
    {
        // The order decides: a payment action takes its own folder even if it is a season action
        // too. Needs an action, which loadImages has because update checks checkSaleVisible first.
        var folder = _action!.isPaymentAction ? BillingAction.NO_PAYMENT_LONG_TIME
            : _action.isSeasonAction ? _action.actionType
            : BillingAction.UNIVERSAL_ACTION;
        return $"{CoreLoader.ACTIONS_IMAGES_URL}{folder}/";
    }

    public virtual void loadImages()
    {
        // Each update comes through here, but the images are loaded once.
        if (_imageLoaderUp != null && _imageLoaderOver != null) return;

        _imageLoaderUp = new ImageLoader(getImagesPath() + "ContainerSaleIconUp.png", 0, 0, onLoadImageUp);
        _imageLoaderOver = new ImageLoader(getImagesPath() + "ContainerSaleIconOver.png", 0, 0, onLoadImageOver);
    }

    public virtual void onLoadImageUp() => show(_imageLoaderUp!, _containerSaleIconUp);
    public virtual void onLoadImageOver() => show(_imageLoaderOver!, _containerSaleIconOver);

    public override void triggered()
    {
        CategoryInterface.buttonClickState("btnHoliday" + _action!.actionType);
        _repository.dialogManager.createWindow(_action.windowName, null, top: true);
    }

    public override void onDesrtoying()
    {
        // An image still loading is in no container yet, so it has to be disposed by hand.
        _imageLoaderUp?.dispose();
        _imageLoaderOver?.dispose();
        base.onDesrtoying();
    }

    /// <summary>
    /// Puts the middle of the lower edge on the container's origin: an image of 80 by 60 goes to
    /// -40, -60. It needs the size, so it runs after loading.
    /// </summary>
    static void show(ImageLoader icon, DisplayObjectContainer? container)
    {
        (icon.x, icon.y) = (-icon.width / 2, -icon.height);
        container?.addChild(icon);
    }
}
