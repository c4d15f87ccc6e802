using pellatrove.domain.singleton;
using pellatrove.net;
using pellatrove.net.methods;
using vantex.events;

namespace pellatrove.domain.mails;

/// <summary>The player's letters.</summary>
[NotBuiltYet]
public class MailManager : EventDispatcher, ISingleton
{
    public const string MAIL_LOAD_COMPLETE = "mailLoadComplete";

    static MailManager? _instance;

    public MailManager() => SingletonManager.getInstance().addSingleton(this);

    public static MailManager getInstance() => _instance ??= new MailManager();

    public virtual void destroy() => _instance = null;

    /// <summary>Asks the server for them.</summary>
    public virtual void checkMail(bool delayed, bool isDisableVersionCheck = false) =>
        ApiConnector.getInstance().call(Methods.makeMailCheck(delayed), _ => dispatchEvent(new Event(MAIL_LOAD_COMPLETE)));
}
