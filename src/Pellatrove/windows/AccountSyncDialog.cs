/*
 * Asks a yes or no question about one saved game, described by the AccountSyncDialogParams it was
 * opened with. The layout holds two blocks of the same make, one plain and one with a warning.
 * initialize shows one of them, fills it through show and connects the buttons. Yes, no and the
 * close button all end in answer, which closes the window and then calls the callback that fits.
 */
using injection;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Lets the player choose between two saved games.</summary>
public class AccountSyncDialog : DialogWindowQuorlin
{
    public const string TEMPLATE = "PopupAccountSync.json";
    public const string TRANSLATION_DOMAIN = "accountSync";

    const double PHOTO_SIZE = 100;

    [Element("PopupCanvas.ButtonCancel")] protected UIButton _buttonCancel;
    [Element("PopupCanvas.ButtonSync")] protected UIButton _buttonOk;

    [Element("PopupCanvas.SyncBlockNormal")] protected DisplayObject _blockNormal;
    [Element("PopupCanvas.SyncBlockNormal.tfDescr")] protected TextField _tfMessage;
    [Element("PopupCanvas.SyncBlockNormal.tfPlayerName")] protected TextField _tfPlayerName;
    [Element("PopupCanvas.SyncBlockNormal.tfPlayerLevel")] protected TextField _tfPlayerLevel;
    [Element("PopupCanvas.SyncBlockNormal.PlayerAvatar.ContainerAvatar")] protected DisplayObjectContainer _playerAvatarContainer;

    // The same for a game that would be lost.
    [Element("PopupCanvas.SyncBlockWarning")] protected DisplayObject _blockWarning;
    [Element("PopupCanvas.SyncBlockWarning.tfDescr")] protected TextField _tfMessageW;
    [Element("PopupCanvas.SyncBlockWarning.tfPlayerName")] protected TextField _tfPlayerNameW;
    [Element("PopupCanvas.SyncBlockWarning.tfPlayerLevel")] protected TextField _tfPlayerLevelW;
    [Element("PopupCanvas.SyncBlockWarning.PlayerAvatar.ContainerAvatar")] protected DisplayObjectContainer _playerAvatarContainerW;
    [Element("PopupCanvas.SyncBlockWarning.tfWarning")] protected TextField _tfWarning;

    /// <summary>
    /// The name comes from a virtual method called in the constructor, so an override must not rely
    /// on what its own constructor body sets.
    /// </summary>
    public AccountSyncDialog() => useLayout(getTemplateLandscapeName());

    /// <summary>
    /// The window must be opened with these parameters. Others fail at the cast, and null fails as
    /// soon as something is read from it.
    /// </summary>
    AccountSyncDialogParams question => (AccountSyncDialogParams)_params!;

    public virtual string getTemplateLandscapeName() => TEMPLATE;

    public override void initialize()
    {
        _analyticsKey = "AccountSyncDialog";
        _tfTitle.text = text("title");
        (_buttonCancel.label, _buttonOk.label) = (T.domainText("common", "no"), T.domainText("common", "yes"));
        (_blockWarning.visible, _blockNormal.visible) = (question.isWarning, !question.isWarning);
        // Only the visible block is filled, and the hidden one keeps what the layout gave it.
        if (question.isWarning)
        {
            _tfWarning.text = text("warning");
            show(_tfMessageW, _tfPlayerNameW, _tfPlayerLevelW, _playerAvatarContainerW);
        }
        else
        {
            show(_tfMessage, _tfPlayerName, _tfPlayerLevel, _playerAvatarContainer);
        }
        _buttonCancel.addEventListener(Event.TRIGGERED, onCancelClick);
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
    }

    public virtual void onOkClick(Event? @event) => answer(question.onOk);
    public virtual void onCancelClick(Event? @event) => answer(question.onCancel);
    /// <summary>
    /// Closing the window counts as a no, so whoever asked gets an answer this way too. The base
    /// method is not called, as answer does the closing.
    /// </summary>
    public override void onCloseClick(Event? @event) => answer(question.onCancel);

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);

    /// <summary>
    /// Serves both blocks, which differ only in the fields passed in. Without a user the name and
    /// level are empty, but the message is still shown.
    /// </summary>
    void show(TextField message, TextField name, TextField level, DisplayObjectContainer photo)
    {
        message.text = text("message");
        var user = question.user;
        name.text = user?.getName() ?? "";
        level.text = user == null ? "" : StringUtils.format(text("level"), [user.level]);
        // Without a user or a photo the container stays as the layout made it.
        if (!string.IsNullOrEmpty(user?.photo)) photo.addChild(new AvatarLoader(user.photo, PHOTO_SIZE, PHOTO_SIZE));
    }

    void answer(System.Action? callback)
    {
        // A second press, for instance on the other button while the window goes away, must not
        // give a second answer.
        if (_closed) return;

        // The window closes first, so a callback that opens another one does not find this one
        // still open. The callback may be null, and then the window just closes.
        close();
        callback?.Invoke();
    }
}
