using System.Globalization;
using com.morvane.pellatrove.analytics;
using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.quorlin.animation;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using pollywink.loader;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using vantex.geom;

namespace pollywink.ui.tree;

/// <summary>A cat on the tree, with its name and how far the player has come there. A touch leads to its location.</summary>
public class TreeLocationTile : UIConstructor
{
    /// <summary>From its origin, which is the cat's seat.</summary>
    public static readonly Rectangle BOUNDS = new(-87, -121, 171, 211);

    public const string TRANSLATION_DOMAIN = "catNames";

    const string LAYOUT = "locationTile.json";
    const string FALLBACK = "IconNoConnect";
    const string ARROW = "AnimOrangeArrow", PORTRAIT = "PortraitAnimationClass";
    const string APPEAR = "portraitAnimation", VANISH = "portraitAnimationReverse";

    /// <summary>Seconds in which the cat grows, or shrinks, and how long the effect hides it before.</summary>
    const float GROWING = 1.4f, HIDDEN = 1.2f;

    /// <summary>Nothing can be measured that has no size at all.</summary>
    const float TINY = 0.01f;

    [Element("locationTileInner")] protected DisplayObjectContainer _inner;
    [Element("locationTileInner.downPart")] protected DisplayObject _downPart;
    [Element("locationTileInner.locationButton")] protected UIButton _button;
    [Element("locationTileInner.ContainerCatAvatar")] protected DisplayObjectContainer _avatarContainer;
    [Element("locationTileInner.tfCatName")] protected TextField _tfCatName;
    [Element("locationTileInner.tfCount")] protected TextField _tfCount;

    protected readonly TreeLocationTileParams _params;
    protected readonly int _location;
    protected readonly LocationData _locationData;

    /// <summary>None for a place where the player hasn't been.</summary>
    protected readonly UserLocation? _userLocation;

    protected readonly bool _isComingSoon, _isTutorial;
    protected CatAvatar? _avatar;
    protected RigwellAnimationClip? _arrow, _portrait;
    protected Action<TreeLocationTile>? _openCallback, _closeCallback;

    public TreeLocationTile(TreeLocationTileParams pParams)
    {
        _params = pParams;
        _isTutorial = pParams.tutorial;
        _location = int.Parse(pParams.catId, CultureInfo.InvariantCulture);
        _isComingSoon = _location == 0 || (!_isTutorial && !LocationManager.isLocationExist(_location));
        _locationData = LocationManager.getLocationById(_location);
        _userLocation = _repository.user.findLocation(_location);
        name = pParams.catId;
        buildFrom(LAYOUT);
    }

    string catName => _isComingSoon ? T.text("locationUnlockDialog_txtTitle")
        : ApplicationConfig.getInstance().isAdmin ? $"{_location} - {T.domainText(TRANSLATION_DOMAIN, _params.catId)}"
        : T.domainText(TRANSLATION_DOMAIN, _params.catId);

    string count
    {
        get
        {
            var all = _locationData.levelEnd - _locationData.levelBegin + 1;
            var user = _repository.user;
            var done = _userLocation == null ? 0
                : user.isCompleteEndLevelOnLocation(_location) ? all
                : user.findLastLevelOnLocation(_location) - _locationData.levelBegin;
            return FormattableString.Invariant($"{done}/{all}");
        }
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _button.addEventListener(Event.TRIGGERED, touchToLocation);
        _downPart.visible = _tfCount.visible = !_isComingSoon;
        if (!_isComingSoon) _tfCount.text = count;
        onLangChanged();
        showAvatar();
    }

    public override void onLangChanged() => _tfCatName?.text = catName;

    public virtual void touchToLocation(Event @event)
    {
        var tree = _params.treeState;
        if (tree.scrollController.moved || _params.stateManager.currentState != tree || tree.isCatClickForbidden || _userLocation == null)
            return;

        CategoryInterface.treeCatClick(_userLocation.opened, !_isComingSoon, _location);
        if (_userLocation.opened && !_isComingSoon)
        {
            _button.removeEventListener(Event.TRIGGERED, touchToLocation);
            tree.openLocation(_location);
        }
        else
        {
            _repository.dialogManager.createWindow(DialogList.COMING_SOON);
        }
    }

    public virtual void setStateIdle() => arrowAnimate(true);

    public virtual void setStatePortraitAnimation(Action<TreeLocationTile>? callback = null)
    {
        _openCallback = callback;
        _inner.visible = true;
        _inner.scaleX = _inner.scaleY = TINY;
        play(APPEAR, 1, onAppeared);
    }

    public virtual void setStateCloseAndVanish(Action<TreeLocationTile>? callback = null)
    {
        _closeCallback = callback;
        play(VANISH, 0, onVanished);
    }

    public virtual void arrowAnimate(bool on)
    {
        _arrow?.removeFromParent(true);
        _arrow = on && !_isTutorial ? AssetManager.common?.createRigwellAnimationClip(ARROW) : null;
        if (_arrow == null) return;

        // Above the highest cats there are panels.
        (_arrow.x, _arrow.y, _arrow.scaleX, _arrow.scaleY) = (-10, -48, 0.5f, 0.5f);
        _arrow.touchable = false;
        _arrow.gotoAndPlay(ARROW, 0);
        addChild(_arrow);
    }

    public override void dispose()
    {
        TweenLite.killTweensOf(_inner);
        TweenLite.killTweensOf(_avatarContainer);
        base.dispose();
    }

    void showAvatar()
    {
        _avatar?.removeFromParent(true);
        var fallback = AtlasManager.getInstance().getAtlases(PollywinkCoreLoader.TREECATS_ATLAS_QUORLIN).getTexture(FALLBACK);
        _avatarContainer.addChild(_avatar = new CatAvatar(_location, _isComingSoon, fallback));
        breathe(false);
    }

    /// <summary>Each cat has a pace of its own.</summary>
    void breathe(bool isIn)
    {
        var (width, height) = isIn ? (1, 1) : (1.015f, 0.96f);
        TweenLite.to(_avatarContainer, 1.3f + 0.11f * _location, new TweenLiteVars()
            .prop("scaleX", width).prop("scaleY", height).ease(Cubic.easeInOut).onComplete(() => breathe(!isIn)));
    }

    void play(string animation, float scale, Action onComplete)
    {
        removePortrait();
        TweenLite.killTweensOf(_inner);
        TweenLite.to(_inner, GROWING, new TweenLiteVars().scale(scale).delay(HIDDEN).ease(Cubic.easeInOut));
        _portrait = AssetManager.common?.createRigwellAnimationClip(PORTRAIT);
        if (_portrait == null)
        {
            onComplete();
            return;
        }
        _portrait.touchable = false;
        addChild(_portrait);
        _portrait.gotoAndPlay(animation, 1, onComplete);
    }

    void onAppeared()
    {
        removePortrait();
        arrowAnimate(true);
        var callback = _openCallback;
        _openCallback = null;
        callback?.Invoke(this);
    }

    void onVanished()
    {
        removePortrait();
        // What has no size would take every touch.
        _inner.visible = false;
        _closeCallback?.Invoke(this);
    }

    void removePortrait()
    {
        _portrait?.removeFromParent(true);
        _portrait = null;
    }
}
