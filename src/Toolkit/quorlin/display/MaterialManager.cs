using Platform;
using quorlin.textures;

namespace quorlin.display;

/// <summary>The paints of one shader and one texture: one for each blend mode, and one for each blend mode and mask.</summary>
/// <remarks>Displays share them, so that the host can draw many at once. Each is made when it is first asked for.</remarks>
public class MaterialManager
{
    /// <summary>As "_StencilComp": draws only inside the mask.</summary>
    public const int EQUAL = 3;

    readonly Paint mBaseMaterial;
    readonly Dictionary<string, Paint> mSharedMaterials = [];
    readonly Dictionary<(string blendMode, int maskId), Paint> mMaskMaterials = [];
    Paint? mBaseMaskMaterial;

    public MaterialManager(string shaderName) => mBaseMaterial = new Paint(shaderName);

    /// <summary>Paints that were handed out before keep the shader they had, all but the one for normal blending.</summary>
    public string shader
    {
        get => mBaseMaterial.Shader;
        set => mBaseMaterial.Shader = value;
    }

    /// <summary>The paint for normal blending, from which all others are copied.</summary>
    public Paint getSharedMaterial() => mBaseMaterial;

    public Paint getSharedMaterial(string blendMode)
    {
        if (blendMode == BlendMode.NORMAL)
            return mBaseMaterial;
        if (mSharedMaterials.TryGetValue(blendMode, out var known))
            return known;
        return mSharedMaterials[blendMode] = copy(mBaseMaterial, blendMode);
    }

    /// <summary>The paint for what is seen through a mask; with the shader of masks, for the mask's own shape.</summary>
    public Paint getMaterialForMaskID(string blendMode, int maskId)
    {
        mBaseMaskMaterial ??= makeBaseMaskMaterial(maskId);
        if (mMaskMaterials.TryGetValue((blendMode, maskId), out var known))
            return known;
        var material = copy(mBaseMaskMaterial, blendMode);
        material.Set("_MaskId", maskId);
        return mMaskMaterials[(blendMode, maskId)] = material;
    }

    /// <summary>The paint for how a display is drawn now: plainly or through a mask.</summary>
    public Paint getMaterialFor(DisplayObject display) => display.mDrawMode == DisplayObject.DRAW_MODE_REGULAR
        ? getSharedMaterial(display.mBlendMode)
        : getMaterialForMaskID(display.mBlendMode, display.mMaskId);

    /// <summary>The paint that suits how a display is drawn now: as a mask's shape, through a mask or plainly.</summary>
    /// <param name="texture">None for what is only coloured.</param>
    public static Paint? choose(DisplayObject display, QuorlinTexture? texture)
    {
        var (blendMode, maskId) = (display.mBlendMode, display.mMaskId);
        return display.mDrawMode switch
        {
            DisplayObject.DRAW_MODE_STENCIL => Stage.globalStage?.maskMaterialManager.getMaterialForMaskID(blendMode, maskId),
            DisplayObject.DRAW_MODE_MASK => texture == null
                ? Stage.globalStage?.quadMaterialManager.getMaterialForMaskID(blendMode, maskId)
                : texture.getSharedMaterialForMaskID(blendMode, maskId),
            _ => texture == null
                ? Stage.globalStage?.quadMaterialManager.getSharedMaterial(blendMode)
                : texture.getSharedMaterial(blendMode),
        };
    }

    public void dispose()
    {
        mBaseMaterial.Remove();
        foreach (var material in mSharedMaterials.Values)
            material.Remove();
        foreach (var material in mMaskMaterials.Values)
            material.Remove();
        mSharedMaterials.Clear();
        mMaskMaterials.Clear();
    }

    Paint makeBaseMaskMaterial(int maskId)
    {
        var material = mBaseMaterial.Copy();
        material.Set("_MaskId", maskId);
        material.Set("_StencilComp", EQUAL);
        return mMaskMaterials[(BlendMode.NORMAL, maskId)] = material;
    }

    static Paint copy(Paint from, string blendMode)
    {
        var (source, destination) = BlendMode.getBlendFactors(blendMode);
        var material = from.Copy();
        material.Set("SrcMode", source);
        material.Set("DstMode", destination);
        return material;
    }
}
