using System.Collections.Generic;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks for some of the player's values.</summary>
public class MethodUserGetCustomParams : Method
{
    /// <param name="names">None for the usual ones.</param>
    public MethodUserGetCustomParams(List<object?>? names = null) : base("user.getCustomParams")
    {
        disableVersionCheck();
        setParams(new MethodParams { params_list = names });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        if (_params!.params_list != null) map["params_list"] = _params.params_list;
    }
}
