using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Copies another player over this one, for developers.</summary>
public class MethodUserCopy : Method
{
    /// <param name="env">The server from which he comes, if it is another one.</param>
    public MethodUserCopy(string socialId, string? env) : base("user.copy")
    {
        _isAdmin = true;
        setParams(new MethodParams { socialId = socialId, env = env });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["socialId"] = _params!.socialId;
        if (_params.env != null) map["env"] = _params.env;
    }
}
