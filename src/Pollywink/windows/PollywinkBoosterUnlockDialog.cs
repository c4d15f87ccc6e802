using pellatrove.windows;

namespace pollywink.windows;

/// <inheritdoc/>
public class PollywinkBoosterUnlockDialog : BoosterUnlockDialog
{
    public override void setText() => setText("txtDescription_", "txtGift_");
}
