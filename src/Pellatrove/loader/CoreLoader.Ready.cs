using com.morvane.pellatrove.analytics;
using pellatrove.assets;
using pellatrove.social;
using pellatrove.ui;
using vantex.events;

namespace pellatrove.loader;

// What follows when the queue is through. All share it: "complete" means that everything on it has come, or was given up.
public partial class CoreLoader
{
    public virtual void addEventListenerOnLoaderOnComplete(Action<Event> listener) =>
        _loader.addEventListener(CoreResourceLoader.COMPLETE, listener);

    public virtual void removeEventListenerOnLoaderOnComplete(Action<Event> listener) =>
        _loader.removeEventListener(CoreResourceLoader.COMPLETE, listener);

    /// <summary>Sends the loader's next "complete" on.</summary>
    public virtual void addCompleteListenerToLoader() => addEventListenerOnLoaderOnComplete(onCompleteListener);

    protected virtual void onCompleteListener(Event @event)
    {
        removeEventListenerOnLoaderOnComplete(onCompleteListener);
        dispatchEvent(@event);
    }

    protected virtual void onCommonReady(Event @event)
    {
        removeEventListenerOnLoaderOnComplete(onCommonReady);
        _commonCoreReady = true;
    }

    protected virtual void onLanguageReady(Event @event)
    {
        removeEventListenerOnLoaderOnComplete(onLanguageReady);
        SocialApi.getInstance().coreLoaderCompleted();
    }

    protected virtual void onMapSoundReady(Event @event)
    {
        removeEventListenerOnLoaderOnComplete(onMapSoundReady);
        _mapSoundReady = _soundDecoder.hasSoundLib(SOUNDS_MAP_CORE);
        dispatchEvent(@event);
    }

    protected virtual void onPreviewMechanicReady(Event @event)
    {
        removeEventListenerOnLoaderOnComplete(onPreviewMechanicReady);
        _previewMechanicReady = true;
    }

    protected virtual void onFieldReady(Event @event)
    {
        removeEventListenerOnLoaderOnComplete(onFieldReady);
        _levelCoreReady = true;
        _levelSoundReady = _soundDecoder.hasSoundLib(SOUNDS_FIELD_CORE);
        Analytics.trackDesign(CategoryLoader.COMPLETE_LOAD_LEVEL, 1);
        dispatchEvent(@event);
    }

    /// <summary>Queues a pack of pictures, unless it is there.</summary>
    protected void loadGraphics(string path)
    {
        if (AssetManager.getByName(path) == null) _loader.addLib(path, path, _graphicsFactoryDecoder);
    }

    /// <summary>Queues a pack of layouts, unless it is there.</summary>
    protected void loadLayouts(string path)
    {
        if (!UITemplateManager.getInstance().hasLib(path)) _loader.addLib(path, path, _uiTemplateDecoder);
    }

    void loadSounds(string name) => _loader.addLib(SOUNDS_ROOT + name, name, _soundDecoder);
}
