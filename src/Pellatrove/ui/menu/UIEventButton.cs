/*
 * Shows the player's chest event as a button with a countdown. _event is read at the start and
 * again at each change of the profile, and the base class sees it through expires and isOffered.
 * The first update that finds the event visible creates two images and hangs them in their
 * containers at once. They get their position later, when loading is done and their size is known.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.loader;
using pellatrove.quorlin.images;
using quorlin.display;
using vantex.events;

namespace pellatrove.ui.menu;

/// <summary>Leads to the chests of the season, and counts the time that is left.</summary>
public class UIEventButton : CountdownButton
{
    [Element("up.ContainerEventIconUp")] protected DisplayObjectContainer? _containerEventIconUp;
    [Element("over.ContainerEventIconOver")] protected DisplayObjectContainer? _containerEventIconOver;

    protected ImageLoader? _imageLoaderUp, _imageLoaderOver;
    protected UserRewardEvent? _event;

    protected override double expires => _event?.expires ?? 0;
    protected override bool isOffered => checkVisible();

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _event = _repository.user.chests;
        update();
    }

    public override void updateUserHandler(Event @event)
    {
        // The new event must be in place before the base handler runs, or expires and isOffered
        // would still answer for the old one.
        _event = _repository.user.chests;
        base.updateUserHandler(@event);
    }

    public override void update()
    {
        if (checkVisible()) loadImages();
        base.update();
    }

    /// <summary>
    /// False without an event too. An available event whose expires is 0 stays hidden.
    /// </summary>
    public virtual bool checkVisible() => _event is { available: true, expires: > 0 };

    /// <summary>
    /// Regular events share one folder, and others have one named after their type. Needs an event,
    /// so checkVisible comes first.
    /// </summary>
    public virtual string getImagesPath() =>
        $"{CoreLoader.EVENTS_IMAGES_URL}{(_event!.isRegular ? UserRewardEvent.EVENT : _event.actionType)}/";

    public virtual void loadImages()
    {
        // The two loaders are made together, so one check stands for both and later updates load
        // nothing.
        if (_imageLoaderUp != null) return;

        _imageLoaderUp = new ImageLoader(getImagesPath() + "ContainerEventIconUp.png", 0, 0, onLoadImageUp);
        _imageLoaderOver = new ImageLoader(getImagesPath() + "ContainerEventIconOver.png", 0, 0, onLoadImageOver);
        _containerEventIconUp?.addChild(_imageLoaderUp);
        _containerEventIconOver?.addChild(_imageLoaderOver);
    }

    public virtual void onLoadImageUp() => place(_imageLoaderUp!);
    public virtual void onLoadImageOver() => place(_imageLoaderOver!);

    public override void triggered()
    {
        CategoryInterface.buttonClickState("btnEvent" + _event!.actionType);
        _repository.dialogManager.createWindow(_event.eventCallWindowName, null, top: true);
    }

    /// <summary>
    /// Centres the image above the container's origin: 100 by 50 goes to -50, -50.
    /// </summary>
    static void place(ImageLoader icon) => (icon.x, icon.y) = (-icon.width / 2, -icon.height);
}
