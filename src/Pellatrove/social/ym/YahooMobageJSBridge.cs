using dorrel.console;
using pellatrove.misc;
using Platform;

namespace pellatrove.social.ym;

/// <summary>Asks the script of the network's page, which calls back when it is done.</summary>
/// <remarks>An answer doesn't say which question it belongs to: all who wait for such a one get it.</remarks>
public class YahooMobageJSBridge
{
    readonly Queue<Action<string?>> init_callbacks = [], inviteFriends_callbacks = [], sendMiniMail_callbacks = [], showPaymentBox_callbacks = [];
    readonly Queue<Action<object?>> wallPost_callbacks = [];

    protected bool _isExternalInterfaceConfigured;

    /// <summary>The script learns what it can call.</summary>
    public virtual void configureExternalInterface()
    {
        if (_isExternalInterfaceConfigured) return;
        _isExternalInterfaceConfigured = true;
        Host.Page?.Offer(nameof(onInitCompleted), answer => onInitCompleted(answer as string));
        Host.Page?.Offer(nameof(onInviteFriendsCompleted), answer => onInviteFriendsCompleted(answer as string));
        Host.Page?.Offer(nameof(onSendMiniMailCompleted), answer => onSendMiniMailCompleted(answer as string));
        Host.Page?.Offer(nameof(onWallPostCompleted), onWallPostCompleted);
        Host.Page?.Offer(nameof(onShowPaymentBoxCompleted), answer => onShowPaymentBoxCompleted(answer as string));
    }

    /// <summary>Without a page nobody answers.</summary>
    public virtual object? callJs(string function, object? argument1 = null, object? argument2 = null, object? argument3 = null)
    {
        try
        {
            return Host.Page?.Call(function, argument1, argument2, argument3);
        }
        catch (Exception error)
        {
            Cc.error("YahooMobageJSBridge :: callJs Error : " + error.Message);
            return null;
        }
    }

    // Questions

    public virtual void init(Action<string?> onCompletedCallback)
    {
        configureExternalInterface();
        init_callbacks.Enqueue(onCompletedCallback);
        callJs("swfInit");
    }

    public virtual void inviteFriends(Action<string?> onCompletedCallback)
    {
        inviteFriends_callbacks.Enqueue(onCompletedCallback);
        callJs("swfInviteFriends");
    }

    public virtual void sendMiniMail(Action<string?> onCompletedCallback, string title, string message, string? userId)
    {
        sendMiniMail_callbacks.Enqueue(onCompletedCallback);
        callJs("swfSendMiniMail", title, message, userId);
    }

    public virtual void wallPost(Action<object?> onCompletedCallback, ValueMap @params)
    {
        wallPost_callbacks.Enqueue(onCompletedCallback);
        callJs("swfWallPost", @params);
    }

    public virtual void showPaymentBox(Action<string?> onCompletedCallback, ValueMap @params)
    {
        showPaymentBox_callbacks.Enqueue(onCompletedCallback);
        callJs("swfShowPaymentBox", @params);
    }

    // Answers

    public virtual void onInitCompleted(string? jsonResult) => answer(init_callbacks, jsonResult);
    public virtual void onInviteFriendsCompleted(string? jsonResult) => answer(inviteFriends_callbacks, jsonResult);
    public virtual void onSendMiniMailCompleted(string? jsonResult) => answer(sendMiniMail_callbacks, jsonResult);
    public virtual void onWallPostCompleted(object? isOk) => answer(wallPost_callbacks, isOk);
    public virtual void onShowPaymentBoxCompleted(string? jsonResult) => answer(showPaymentBox_callbacks, jsonResult);

    static void answer<T>(Queue<Action<T>> waiting, T result)
    {
        while (waiting.TryDequeue(out var callback)) callback(result);
    }
}
