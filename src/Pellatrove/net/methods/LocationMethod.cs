using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>A call about one location of the map.</summary>
public abstract class LocationMethod : Method
{
    protected LocationMethod(string method, int location) : base(method) => setParams(new MethodParams { location = location });

    protected int location => _params!.location!.Value;

    public override void addParamsIntoDictionary(ValueMap map) => map["location"] = location;
}
