using corvant;
using corvant.data;
using injection;
using pellatrove.domain;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using quorlin.display;
using vantex.errors;
using vantex.events;
using vantex.geom;

namespace pellatrove.ui.map;

/// <summary>The framed photo of a player at a level of the map.</summary>
public abstract class AvatarHolder : UIConstructor
{
    /// <summary>The photo's side when the layout gives none.</summary>
    public static int AVATAR_SIZE = 34;

    public static string BTN_LIFE = "btnLife";

    [Element("ContainerAvatar")] protected DisplayObjectContainer _avatarContainer;
    [Element("avatarSize")] protected DisplayObject? _avatarSize;

    protected string? _id;
    protected TweenLite? _tween;
    protected AvatarLoader? _avatar;
    protected string? _url;

    /// <summary>The photo's; 0 before there is one.</summary>
    protected float _width, _height;

    protected readonly TemplateData _templateLandscape;

    protected AvatarHolder()
    {
        touchGroup = true;
        setAtlases(AtlasManager.dialogAtlases);
        _templateLandscape = UITemplateManager.dialogTemplate(getTemplateName());
        buildOrUpdateUI(_templateLandscape);
    }

    public virtual string? id => _id;
    public virtual string? url => _url;
    public virtual bool isMoving => _tween != null;
    public virtual Point globalPosition => parent!.localToGlobal(new Point(x, y));

    public virtual string getTemplateName() => throw new Error("Override me");

    public override void onUIInitialized() => _avatarContainer.removeChildren(dispose: true);

    public virtual DisplayObjectContainer getAvatarContainer() => _avatarContainer;

    public virtual void setAvatar(string? id, string? url)
    {
        _avatarContainer.removeChildren(dispose: true);
        (_id, _url) = (id, url);
        (_width, _height) = _avatarSize == null ? (AVATAR_SIZE, AVATAR_SIZE) : (_avatarSize.width, _avatarSize.height);
        _avatarContainer.addChild(_avatar = new AvatarLoader(url, _width, _height));
    }

    /// <param name="param">For the callback.</param>
    /// <param name="tweenAddParam">Further numbers of the holder that change on the way.</param>
    public virtual void moveTo(float x, float y, float duration, Action<object?>? callback = null, object? param = null,
        Dictionary<string, float>? tweenAddParam = null)
    {
        removeTween();
        var vars = new TweenLiteVars().prop("x", x).prop("y", y);
        foreach (var (property, value) in tweenAddParam ?? []) vars.prop(property, value);
        _tween = TweenLite.to(this, duration, vars.onComplete(() =>
        {
            _tween = null;
            callback?.Invoke(param);
        }));
    }

    public virtual void removeTween()
    {
        if (_tween != null) TweenLite.killTweensOf(this);
        _tween = null;
    }

    public virtual void toggleButtonLife(bool visible) => useHandCursor = visible;

    /// <summary>Whether a tap sends a life.</summary>
    public virtual bool canSendLife() => false;

    public virtual void listenSocialUserChange() =>
        SocialApi.getInstance().addEventListener(SocialEvent.LOGIN_CHANGED, socialApi_changedHandler);

    public virtual void unListenSocialUserChange() =>
        SocialApi.getInstance().removeEventListener(SocialEvent.LOGIN_CHANGED, socialApi_changedHandler);

    public virtual void socialApi_changedHandler(Event @event)
    {
        var photo = Repository.getInstance().socialUser?.photo;
        if (_width != 0 && _height != 0 && (photo != _url || string.IsNullOrEmpty(_url))) setAvatar(_id, photo);
    }

    public override void dispose()
    {
        removeTween();
        unListenSocialUserChange();
        base.dispose();
    }
}
