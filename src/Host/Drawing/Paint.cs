namespace Platform;

/// <summary>How a mesh is drawn: shader, picture, blending and mask. A change reaches every painter that holds it.</summary>
public sealed class Paint
{
    const int One = 1;
    const int SourceAlpha = 5;
    const int OneMinusSourceAlpha = 10;
    const int Equal = 3;

    readonly PaintValues _values = new();
    string _shader;
    int _source = One, _destination = OneMinusSourceAlpha, _maskId, _comparison;
    bool _splitAlpha;

    public Paint(string shaderName)
    {
        _shader = shaderName;
        _values.Set(ValueName.Color, Vec4.One);
        Resolve();
    }

    public string Shader
    {
        get => _shader;
        set
        {
            _shader = value;
            Resolve();
        }
    }

    public Picture? Main { get; set; }

    /// <summary>(1, -1) for a picture whose top row is stored first.</summary>
    public Vec2 MainScale { get; set; } = Vec2.One;

    public bool Removed { get; private set; }

    /// <summary>Whether anything can be drawn: only plain quads and masks do without a picture.</summary>
    internal bool IsReady => !Removed && (Main == null ? Program is DrawProgram.Picture or DrawProgram.Mask : !Main.Removed);

    internal Picture? Alpha { get; private set; }
    internal DrawProgram Program { get; private set; }
    internal Blend Blend { get; private set; }
    internal Stencil Stencil { get; private set; }
    internal byte MaskId => (byte)_maskId;
    internal byte Source => (byte)_source;
    internal byte Destination => (byte)_destination;
    internal bool SnapsToPixels { get; private set; }
    internal bool HasGlow { get; private set; }
    internal bool HasShadow { get; private set; }

    public Paint Copy()
    {
        var copy = new Paint(_shader)
        {
            Main = Main,
            MainScale = MainScale,
            Alpha = Alpha,
            SnapsToPixels = SnapsToPixels,
            HasGlow = HasGlow,
            HasShadow = HasShadow,
            _source = _source,
            _destination = _destination,
            _maskId = _maskId,
            _comparison = _comparison,
            _splitAlpha = _splitAlpha,
        };
        copy._values.CopyFrom(_values);
        copy.Resolve();
        return copy;
    }

    /// <summary>Painters that still hold the paint draw nothing from now on.</summary>
    public void Remove() => Removed = true;

    /// <summary>Names that the shader lacks are ignored.</summary>
    public void Set(string name, int value)
    {
        switch (ValueNames.Find(name))
        {
            case ValueName.SrcMode: _source = value; break;
            case ValueName.DstMode: _destination = value; break;
            case ValueName.MaskId: _maskId = value; break;
            case ValueName.StencilComp: _comparison = value; break;
            case ValueName.PixelSnap: SnapsToPixels = value != 0; break;
            default: _values.Set(name, value); break;
        }
        Resolve();
    }

    public void Set(string name, float value)
    {
        if (ValueNames.Find(name) >= ValueName.Replaceable)
            Set(name, (int)value);
        else
            _values.Set(name, value);
    }

    public void Set(string name, Vec4 value) => _values.Set(name, value);

    public void Set(string name, Picture? value)
    {
        if (name == "_MainTex")
            Main = value;
        else if (name == "_AlphaTex")
            Alpha = value;
    }

    /// <summary>Switches a variant of the shader on.</summary>
    public void Keyword(string name)
    {
        _splitAlpha |= name == "SPLIT_ALPHA";
        HasGlow |= name == "GLOW";
        HasShadow |= name == "DROP_SHADOW";
        Resolve();
    }

    internal Vec4 Value(ValueName name) => _values[name];

    void Resolve()
    {
        Program = _shader switch
        {
            "Quorlin/Mask" => DrawProgram.Mask,
            "Quorlin/SDFFont" => DrawProgram.FieldText,
            "Quorlin/DynamicFont" or "Quorlin/DynamicFontShadow" => DrawProgram.DeviceText,
            "Quorlin/DynamicFontOutline" => DrawProgram.OutlinedDeviceText,
            _ => _splitAlpha ? DrawProgram.SplitPicture : DrawProgram.Picture,
        };
        Stencil = Program == DrawProgram.Mask ? Stencil.Write : _comparison == Equal ? Stencil.Inside : Stencil.Off;

        // Colours are premultiplied already; a second multiplication would only darken them.
        if (_source == SourceAlpha)
            _source = One;
        Blend = (_source, _destination) switch
        {
            (One, OneMinusSourceAlpha) => Blend.Normal,
            (One, One) => Blend.Add,
            (One, 0) => Blend.None,
            _ => Blend.Factors,
        };
    }
}
