using pellatrove.misc;
using quorlin.textures;

namespace pellatrove.ui;

/// <summary>The atlases of a pack. A picture is looked for in the first one first.</summary>
public class AtlasArray
{
    protected List<TextureAtlas> _array = [];

    public virtual QuorlinTexture? getFirstTexture() => _array[0].getTextures() is [var first, ..] ? first : null;

    public virtual void dispose()
    {
        foreach (var atlas in _array) atlas.dispose();
        _array = [];
    }

    /// <param name="allowNull">Gives none for an unknown name, not the picture that stands for missing ones.</param>
    public virtual QuorlinTexture? getTexture(string textureName, bool allowNull = false)
    {
        foreach (var atlas in _array)
            if (atlas.getTexture(textureName) is { } found) return found;
        if (allowNull) return null;
        Forgotten.say($"No picture {textureName}: add it to content/packs.json");
        return EmbedManager.getInstance().getMissingTexture();
    }

    public virtual void addAtlas(TextureAtlas atlas) => _array.Add(atlas);
}
