/*
 * Holds a whole picture at the root of a chain of textures and supplies the paints that draw it.
 * The constructor lists the texture in Quorlin.ALL_TEXTURES and prepares the shared paint; later
 * requests for paints go to the same material manager. Disposing takes it off that list and gives
 * back its use of the wrapper.
 */
using Platform;
using quorlin.display;

namespace quorlin.textures;

/// <summary>A whole picture, with the paints that draw it and all its parts.</summary>
public class ConcreteTexture : QuorlinTexture
{
    readonly NativeTextureWrapper _texture;
    readonly MaterialManager mMaterialManager = new(Quorlin.SHADER_NORMAL);
    readonly float _width, _height;

    public ConcreteTexture(NativeTextureWrapper wrapper)
    {
        _texture = wrapper;
        (_width, _height) = (wrapper.mMainTex.Width, wrapper.mMainTex.Height);
        Quorlin.ALL_TEXTURES.Add(this);

        var material = mMaterialManager.getSharedMaterial();
        material.Main = wrapper.mMainTex;
        if (wrapper.mAlphaTex != null)
        {
            material.Set("_AlphaTex", wrapper.mAlphaTex);
            material.Keyword("SPLIT_ALPHA");
        }
        // UVs count from the bottom, but here the top row is stored first, so the paint turns v
        // over.
        if (wrapper.flipY)
            material.MainScale = new Vec2(1, -1);
    }

    public override ConcreteTexture concrateTexture => this;
    public override Picture texture => _texture.mMainTex;
    public override float width => _width;
    public override float height => _height;

    public override void backgroundMode() => mMaterialManager.shader = Quorlin.SHADER_BACKGROUND;

    public override Paint getSharedMaterial(string blendMode) => mMaterialManager.getSharedMaterial(blendMode);

    public override Paint getSharedMaterialForMaskID(string blendMode, int maskId) =>
        mMaterialManager.getMaterialForMaskID(blendMode, maskId);

    /// <remarks>Only once: other users of the picture must not lose it by that.</remarks>
    public override void dispose()
    {
        if (!Quorlin.ALL_TEXTURES.Remove(this))
            return;
        // Gives back one use: if two textures hold the wrapper, the first call leaves the picture
        // alive.
        _texture.dispose();
        mMaterialManager.dispose();
    }
}
