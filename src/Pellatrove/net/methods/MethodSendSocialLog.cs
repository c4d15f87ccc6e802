/*
 * Sends the present log as multipart data under the name log.zip, with the sender and, if known,
 * the network and version.
 */
using dorrel.console;
using pellatrove.misc;
using pellatrove.social;

namespace pellatrove.net.methods;

/// <summary>Brings the log as a file.</summary>
public class MethodSendSocialLog : LogMethod
{
    /// <summary>
    /// The log is binary, so the request needs the multipart data type.
    /// </summary>
    public MethodSendSocialLog(string type) : base("social.log", type) => dataType = "multipart";

    public override void addParamsIntoDictionary(ValueMap map)
    {
        addSender(map);
        addIfKnown(map, "network", static () => SocialApi.getInstance().network);
        addIfKnown(map, "version", static () => VersionExtension.versionForLog);
        map["file_name"] = "log.zip";
        map["multipartData"] = orMark(static () => Cc.getAllLogBinary(isError: false));
    }
}
