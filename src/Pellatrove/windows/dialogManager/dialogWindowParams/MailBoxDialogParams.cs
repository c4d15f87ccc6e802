/*
 * Tells the dialog which letter box to show and for which location; it passes no callback to the
 * base.
 */
using pellatrove.domain.mails;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the letter box of a location.</summary>
public class MailBoxDialogParams(MailBoxInfo mailboxInfo, int location, bool testDialog) : DialogWindowParams
{
    public MailBoxInfo mailboxInfo = mailboxInfo;
    public int location = location;
    public bool testDialog = testDialog;
}
