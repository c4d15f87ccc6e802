using pellatrove.quorlin;
using pellatrove.utils;
using quorlin.textures;

namespace pellatrove.assets;

/// <summary>Joins the picture of an atlas with the file that says what lies where in it.</summary>
public class AtlasRegistratorHelper(AssetsLibrary manager, IAssetWrapper wrapper, string atlasFileName)
{
    public virtual void onTextureLoaded(QuorlinTexture texture) =>
        manager.internalRegisterAtlas(QuorlinAssetBuilder.buildAtlas(texture, wrapper.getText(atlasFileName + ".xml")));
}
