using vantex.geom;

namespace rigwell.textures;

/// <summary>The pictures that a skeleton's slots show.</summary>
public interface ITextureAtlas
{
    string name { get; }

    void dispose();

    /// <summary>None for a name that the atlas lacks.</summary>
    Rectangle? getRegion(string name);
}
