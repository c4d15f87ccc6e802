/*
 * Builds the mail.remove call, whose only own parameter is the letter's id, sent as mailId.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Throws a letter away.</summary>
public class MethodMailRemove : Method
{
    public MethodMailRemove(int mailId) : base("mail.remove") => setParams(new MethodParams { mailId = mailId });

    public override void addParamsIntoDictionary(ValueMap map) => map["mailId"] = _params!.mailId;
}
