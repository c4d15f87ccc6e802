using injection;
using pellatrove.ui.constructor.elements;

namespace pollywink.ui.menu;

/// <summary>Holds the buttons of tasks and offers.</summary>
public class PollywinkIconsBlockQuorlin : UIElement
{
    [Element("QuestsButton")] protected PollywinkQuestsButtonQuorlin? _questButton;
    [Element("SaleButton")] protected PollywinkSaleButtonQuorlin? _actionButton;
    [Element("OfferButton")] protected PollywinkFirstPaymentButtonQuorlin? _firstPayment;
}
