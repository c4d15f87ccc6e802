using pellatrove.domain;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.windows.dialogManager;
using quorlin.events;
using Action = System.Action;

namespace pellatrove.windows;

/// <summary>Follows the player's login to the social network.</summary>
public class FBConnectDialog : ConnectDialog
{
    static string status => Repository.getInstance().fbStatus;

    /// <param name="onCloseCallback">Runs when the dialog closes.</param>
    public static void showDialog(Action? onCloseCallback)
    {
        var dialogs = Repository.getInstance().dialogManager;
        if (!dialogs.isWindowOpened(DialogList.FB_CONNECT_DIALOG))
            dialogs.createWindow(DialogList.FB_CONNECT_DIALOG, new DialogWindowParams(onCloseCallback), top: true);
    }

    public override void initialize()
    {
        base.initialize();
        _tfTitle.text = T.domainText("common", "buttonFacebookLogin");
        Repository.getInstance().fbConnectManager.addEventListener(SocialEvent.LOGIN_CHANGED, socialApi_changedHandler);
        (_imgFacebook.visible, _imgInternet.visible) = (true, false);
    }

    public virtual void socialApi_changedHandler(vantex.events.Event e) => updateStatus();

    public override void updateStatus()
    {
        if (disposed) return;

        _buttonOk.label = T.domainText("common", "continue");
        _buttonClose.visible = _buttonOk.visible = true;
        if (SocialApi.getInstance() is { isLoginedIn: false, isLoginingIn: false })
        {
            show("disconnected", isWrong: true);
            return;
        }
        switch (status)
        {
            case SocialNetworkStatus.CONNECTED:
                show("connected");
                _buttonClose.visible = _buttonOk.visible = false;
                break;
            case SocialNetworkStatus.CONNECTING:
                show("connecting");
                _buttonOk.label = text("btnCanel");
                break;
            case SocialNetworkStatus.DISCONNECTED or SocialNetworkStatus.FAILED:
                show(status, isWrong: true);
                break;
            case SocialNetworkStatus.NEED_CONNECT or SocialNetworkStatus.NEED_CONNECT_TO_CONTINUE:
                show(status);
                break;
            case SocialNetworkStatus.SYNCING:
                show("connecting");
                _buttonClose.visible = _buttonOk.visible = false;
                break;
            case SocialNetworkStatus.SYNC_COMPLETE:
                show("connected", isDone: true);
                _buttonClose.visible = false;
                break;
        }
    }

    public override void onOkClick(Event? e)
    {
        if (status == SocialNetworkStatus.CONNECTING) SocialApi.getInstance().cancelLogin();
        else close();
    }

    public override void onCloseClick(Event? e)
    {
        if (status == SocialNetworkStatus.CONNECTING) SocialApi.getInstance().cancelLogin();
        base.onCloseClick(e);
    }

    public override void close()
    {
        Repository.getInstance().fbConnectManager.removeEventListener(SocialEvent.LOGIN_CHANGED, socialApi_changedHandler);
        var callback = _closed ? null : _params?.callback;
        base.close();
        callback?.Invoke();
    }

    void show(string message, bool isWrong = false, bool isDone = false)
    {
        _tfText.text = text(message);
        (_cross.visible, _check.visible) = (isWrong, isDone);
    }
}
