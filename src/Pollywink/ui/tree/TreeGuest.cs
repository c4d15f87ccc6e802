using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.domain;
using pellatrove.quorlin.images;
using pollywink.windows;
using quorlin.display;
using quorlin.events;

namespace pollywink.ui.tree;

/// <summary>The thief, who lives with the family since they asked him to supper. A touch tells of that evening again.</summary>
public class TreeGuest : Sprite
{
    const string PICTURE = "locations/locationPosters/location_icon_guest.png";

    readonly ImageLoader _image;
    readonly TreeUI _tree;

    public TreeGuest(TreeUI tree)
    {
        _tree = tree;
        name = nameof(TreeGuest);
        useHandCursor = true;
        _image = new ImageLoader(PICTURE, 0, 0, onLoaded);
        addChild(_image);
        addEventListener(TouchEvent.TOUCH, onTouch);
        breathe(false);
    }

    public override void dispose()
    {
        TweenLite.killTweensOf(this);
        base.dispose();
    }

    void onLoaded() => _image.alignImagePivot("center", "bottom");

    void breathe(bool isIn)
    {
        var (width, height) = isIn ? (1, 1) : (1.015f, 0.96f);
        TweenLite.to(this, 1.7f, new TweenLiteVars()
            .prop("scaleX", width).prop("scaleY", height).ease(Cubic.easeInOut).onComplete(() => breathe(!isIn)));
    }

    void onTouch(Event @event)
    {
        if (((TouchEvent)@event).getTouch(this, TouchPhase.ENDED) != null && !_tree.wasScrolled)
            Repository.getInstance().dialogManager.createWindow(SupperDialog.NAME);
    }
}
