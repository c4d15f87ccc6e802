using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.display;
using quorlin.events;

namespace pellatrove.windows;

/// <summary>Tells players on the web of the game for phones.</summary>
public class InstallMobDialog : DialogWindowQuorlin
{
    const string PICTURE = "misc/ImageInstallMob.png";
    const float CLOSED = 0.4f;

    [Element("PopupCanvas.AppStoreButton")] protected UISecurityButton _buttonAppStore;
    [Element("PopupCanvas.AmazonStoreButton")] protected UISecurityButton _buttonAmazonStore;
    [Element("PopupCanvas.GooglePlayButton")] protected UISecurityButton _buttonGooglePlay;
    [Element("PopupCanvas.ContainerImage")] protected DisplayObjectContainer _containerImage;

    public InstallMobDialog() => useLayout(getTemplateLandscapeName());

    public virtual string getTemplateLandscapeName() => "PopupInstallMob.json";
    public virtual string getTranslationDomain() => "installMobDialog";
    public virtual string analyticsKey() => "InstallMobDialog";

    // The game's pages in the stores.
    public virtual string getAppStoreUrl() => "";
    public virtual string getAmazonStoreUrl() => "";
    public virtual string getGooglePlayUrl() => "";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = analyticsKey();
        _tfTitle.text = T.capitals(T.domainText(getTranslationDomain(), "title"));
        var config = ApplicationConfig.getInstance();
        show(_buttonAppStore, "App Store", config.hasAppStore, onAppStoreClick);
        show(_buttonAmazonStore, "Amazon Appstore", config.hasAmazon, onAmazonStoreClick);
        show(_buttonGooglePlay, "Google Play", config.hasGooglePlay, onGooglePlayClick);
    }

    public override void initialize() => loadImage();

    public virtual void loadImage() => _containerImage.addChild(new ImageLoader(PICTURE));

    public virtual void onAppStoreClick(Event @event) => go("btnAppStore", getAppStoreUrl());
    public virtual void onAmazonStoreClick(Event @event) => go("btnAmazonStore", getAmazonStoreUrl());
    public virtual void onGooglePlayClick(Event @event) => go("btnGooglePlay", getGooglePlayUrl());

    /// <summary>The player needn't be told again.</summary>
    public override void onCloseClick(Event? @event)
    {
        if (_closed) return;

        _repository.user.hasLinkedAccount = true;
        close();
    }

    static void show(UIButton button, string store, bool isOpen, Action<Event> onClick)
    {
        button.getTextField("tfStore")!.text = store;
        button.label = T.domainText("common", isOpen ? "download_at" : "coming_soon");
        button.touchable = isOpen;
        if (isOpen) button.addEventListener(Event.TRIGGERED, onClick);
        else button.alpha = CLOSED;
    }

    static void go(string button, string url)
    {
        CategoryInterface.buttonClickDialog(button);
        OpenURL.open(url);
    }
}
