using pellatrove.domain.answers;
using pellatrove.domain.billingItem;
using pellatrove.misc;
using pellatrove.windows.dialogManager;

namespace pellatrove.domain;

/// <summary>An item of the shop that is offered for a limited time. The server chooses who gets which offer.</summary>
public class BillingAction : IParse
{
    /// <summary>From this level on, an offer may open after a lost level.</summary>
    public const int MANY_STATE_ACTION_AVAILABLE_FROM_LEVEL = 10;

    public const string NEW_YEAR = "NewYear";
    public const string HALLOWEEN = "Halloween";
    public const string THANKSGIVING_DAY = "ThanksgivingDay";
    public const string CHRISTMAS = "Christmas";
    public const string ST_VALENTINES_DAY = "StValentinesDay";
    public const string EASTER = "Easter";
    public const string INDEPENDENCE_DAY = "IndependenceDay";
    public const string FIRST_PAYMENT = "FirstPayment";
    public const string NO_PAYMENT_LONG_TIME = "LongtimeNoPayment";
    public const string UNIVERSAL_ACTION = "Universal";
    public const string SPECIAL_OFFER = "ComebackOffer";
    public const string UNDEFINED = "Undefined";
    public const string LEVEL1000 = "Level1000Completed";

    public BillingAction(ValueMap? data = null) => parse(data);

    /// <summary>0 for no offer at all.</summary>
    public virtual int actionId { get; protected set; }

    /// <summary>One of the constants, or another one that the server has thought of.</summary>
    public virtual string? actionType { get; protected set; }

    /// <summary>In milliseconds of the server's time; 0 or less for an offer without an end.</summary>
    public virtual double expires { get; protected set; }

    /// <summary>The name of the shop's item.</summary>
    public virtual string? item { get; protected set; }

    /// <summary>None when the shop has no such item.</summary>
    public virtual BillingItem? itemInfo { get; protected set; }

    public virtual bool isHalloween => actionType == HALLOWEEN;
    public virtual bool isNewYear => actionType == NEW_YEAR;
    public virtual bool isThanksgivingDay => actionType == THANKSGIVING_DAY;
    public virtual bool isStValentinesDay => actionType == ST_VALENTINES_DAY;
    public virtual bool isEaster => actionType == EASTER;
    public virtual bool isIndependenceDay => actionType == INDEPENDENCE_DAY;
    public virtual bool isChristmas => actionType == CHRISTMAS;
    public virtual bool isFirstPayment => actionType == FIRST_PAYMENT;
    public virtual bool isNoPaymentLongTime => actionType == NO_PAYMENT_LONG_TIME;
    public virtual bool isUniversalAction => actionType == UNIVERSAL_ACTION;
    public virtual bool isSpecialOffer => actionType == SPECIAL_OFFER;
    public virtual bool isSeasonAction => !(isUniversalAction || isNoPaymentLongTime || isSpecialOffer || isFirstPayment);
    public virtual bool isManyStateAction => true;
    public virtual bool isBoosterPackAction => isStValentinesDay || isEaster || isIndependenceDay;
    public virtual bool isPaymentAction => isFirstPayment || isNoPaymentLongTime;

    /// <summary>The player can buy it now.</summary>
    public virtual bool available => itemInfo is { isAvaliable: true } && actionId > 0
        && (expires <= 0 || expires > Repository.getInstance().timeUtil.serverTimeMs);

    /// <summary>The dialog that shows the offer.</summary>
    public virtual string windowName =>
        (isPaymentAction || isUniversalAction) && Repository.getInstance().dialogManager.hasWindow(DialogList.UNIVERSAL_ACTION_DIALOG)
            ? DialogList.UNIVERSAL_ACTION_DIALOG
            : DialogList.SEASON_ACTION_DIALOG;

    /// <summary>No data end the offer.</summary>
    public virtual void parse(ValueMap? data)
    {
        actionId = data?.integer("actionId") ?? 0;
        actionType = data == null ? UNDEFINED : data.text("actionType");
        expires = data?.number("expires") ?? 0;
        item = data?.text("itemId");
        itemInfo = item == null ? null : Repository.getInstance().billingItemManager.getItemById(item);
    }
}
