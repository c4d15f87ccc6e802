namespace Platform;

/// <summary>The vectors and numbers that shaders read, besides pictures.</summary>
enum ValueName
{
    Color,
    Outline,
    OutlineSize,
    EffectColor,
    EdgeParams,
    EffectEdgeParams,
    EffectParams,

    /// <summary>How many of them a single painter can replace; those below belong to the paint.</summary>
    Replaceable,

    SrcMode = Replaceable,
    DstMode,
    MaskId,
    StencilComp,
    PixelSnap,
    Unknown,
}

static class ValueNames
{
    public static ValueName Find(string name) => name switch
    {
        "_Color" => ValueName.Color,
        "_Outline" => ValueName.Outline,
        "_OutlineSize" => ValueName.OutlineSize,
        "_EffectColor" => ValueName.EffectColor,
        "_EdgeParams" => ValueName.EdgeParams,
        "_EffectEdgeParams" => ValueName.EffectEdgeParams,
        "_EffectParams" => ValueName.EffectParams,
        "SrcMode" => ValueName.SrcMode,
        "DstMode" => ValueName.DstMode,
        "_MaskId" => ValueName.MaskId,
        "_StencilComp" => ValueName.StencilComp,
        "PixelSnap" => ValueName.PixelSnap,
        _ => ValueName.Unknown,
    };
}
