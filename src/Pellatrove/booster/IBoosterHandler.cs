using pellatrove.domain.billingItem;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.booster;

/// <summary>What one booster does.</summary>
/// <remarks>
/// <see cref="prepare"/> lets the player aim. When he has chosen, the handler calls <see cref="BoosterController.useApply"/>, and
/// after the server's answer <see cref="handle"/> acts. The handler ends its use itself.
/// </remarks>
public interface IBoosterHandler
{
    /// <summary>The picture of the pointer while the player aims.</summary>
    string? cursor { get; }

    /// <summary>Played when the booster is taken in hand.</summary>
    string? activateSound { get; }

    string boosterName { get; set; }
    IEventDispatcher ed { set; }
    FieldWrapper fieldWrapper { set; }

    /// <summary>What was bought for this use; none when the player had the booster.</summary>
    BillingItem? associatedBillingItem { get; set; }

    /// <returns>Whether the booster can be used at all.</returns>
    bool prepare(BoosterController controller);

    void handle();

    /// <summary>The player has changed his mind.</summary>
    void cancel();

    /// <summary>The use has ended.</summary>
    void clear();

    // While a dialog is open.

    void pause();
    void resume();
}
