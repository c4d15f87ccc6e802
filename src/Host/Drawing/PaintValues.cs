using System.Runtime.CompilerServices;

namespace Platform;

/// <summary>A reusable block of named values for <see cref="Painter.SetValues"/>.</summary>
public sealed class PaintValues
{
    Slots _slots;
    int _given;

    public void Set(string name, float value) => Set(name, new Vec4(value, 0, 0, 0));

    /// <summary>Names that no shader knows are ignored.</summary>
    public void Set(string name, Vec4 value)
    {
        var slot = ValueNames.Find(name);
        if (slot < ValueName.Replaceable)
            Set(slot, value);
    }

    public void Clear() => _given = 0;

    internal void Set(ValueName name, Vec4 value)
    {
        _slots[(int)name] = value;
        _given |= 1 << (int)name;
    }

    internal bool Has(ValueName name) => (_given & 1 << (int)name) != 0;

    internal Vec4 this[ValueName name] => _slots[(int)name];

    internal void CopyFrom(PaintValues other) => (_slots, _given) = (other._slots, other._given);

    [InlineArray((int)ValueName.Replaceable)]
    struct Slots
    {
        Vec4 _first;
    }
}
