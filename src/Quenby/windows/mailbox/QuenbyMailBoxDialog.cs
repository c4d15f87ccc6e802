/*
 * Shows the rewards of a letter as a row and claims them from the server, whose answer then
 * updates the user's data.
 */
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.windows;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager.dialogWindowParams;

namespace quenby.windows.mailbox;

/// <summary>Shows what lay in the letter box of a location.</summary>
public class QuenbyMailBoxDialog : AdminRewardDialog
{
    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfSaleDescription.text = "";
    }

    public override void initialize()
    {
        var letter = (MailBoxDialogParams)_params!;
        // A letter without rewards gives an empty row instead of a failure.
        _items = RewardRow.fill(_containerSaleItems, letter.mailboxInfo.rewards ?? []);
        freezePanels();
        // A test dialog only shows the rewards; no claim is sent and the user's data stays as it
        // was.
        if (!letter.testDialog)
            ApiConnector.getInstance().call(Methods.makeClaimMailBoxReward(letter.location), answer => _repository.user.updateData(answer.response()));
    }
}
