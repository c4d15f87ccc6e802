using System.Reflection;
using pellatrove.misc;

namespace pellatrove.net;

/// <summary>A call that sends all parameters that it was given, each under its own name.</summary>
public class PlainMethod(string method) : Method(method)
{
    static readonly FieldInfo[] _fields = typeof(MethodParams).GetFields();

    public override void addParamsIntoDictionary(ValueMap map)
    {
        foreach (var field in _fields)
            if (field.GetValue(_params) is { } value) map[field.Name] = value;
    }
}
