using pellatrove.domain;
using pellatrove.locale;
using quorlin;
using vantex.events;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Makes the game speak the language of a pack, and tells everybody.</summary>
public class LanguageDecoder : ResourceDecoderBase
{
    /// <param name="libId">The code of the language.</param>
    public override void decode(object? item, string libId)
    {
        var pack = getAssetWrapper(item, libId);
        var text = pack.getText(libId + ".json");
        pack.dispose();
        // Any language is better than none, but the player may have chosen another one since.
        if (T.currentLang != null && libId != ApplicationConfig.getInstance().serverLang) return;

        T.init(text ?? "", libId);
        Quorlin.current?.resetDynamicFont();
        Repository.getInstance().eventDispatcher.dispatchEvent(new Event(T.LANG_CHANGED));
    }
}
