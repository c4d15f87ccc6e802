using pellatrove.misc;

namespace pellatrove.net;

/// <summary>A call that sends all parameters that it was given, each under its own name.</summary>
public class PlainMethod(string method, MethodParams? @params = null, int maxTries = 1, bool delayed = false)
    : Method(method, @params, maxTries, delayed)
{
    public override void addParamsIntoDictionary(ValueMap map)
    {
        foreach (var field in _params!.GetType().GetFields())
            if (field.GetValue(_params) is { } value) map[field.Name] = value;
    }
}
