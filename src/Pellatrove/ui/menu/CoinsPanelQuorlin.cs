using System.Globalization;
using injection;
using pellatrove.domain;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pellatrove.ui.menu;

/// <summary>Shows how many coins the player has. It stands still while coins fly to it.</summary>
public class CoinsPanelQuorlin : UIElement, IRewardPanel, IFreezePanel
{
    [Element("tfCoinsCount")] protected TextField _countTf;
    [Element("ButtonAdd")] protected UIButton? _addButton;
    [Element("IconCoinsBg")] protected DisplayObject _icon;

    protected readonly Repository _repository = Repository.getInstance();
    protected TemplateLayer? _template;
    protected int _count;
    protected bool _frozen;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _template = templateLayer;
        initTouch(false);
        addUpdateListeners();
        _frozen = false;
        _repository.addEventListener(UIEvent.FREEZE_PANELS, freeze);
        _repository.addEventListener(UIEvent.UNFREEZE_PANELS, unfreeze);
        updateUserHandler(null);
    }

    public virtual DisplayObject getTargetIcon() => _icon;

    public virtual void addUpdateListeners()
    {
        _repository.addEventListener(UserEvent.UPDATED, updateUserHandler);
        _repository.addEventListener(UserEvent.COINS_DATA_CHANGED, updateUserHandler);
        _repository.addEventListener(UserEvent.SHOP_PROFILE_TYPE_CHANGED, updateUserHandler);
    }

    public virtual void removeUpdateListeners()
    {
        _repository.removeEventListener(UserEvent.UPDATED, updateUserHandler);
        _repository.removeEventListener(UserEvent.COINS_DATA_CHANGED, updateUserHandler);
        _repository.removeEventListener(UserEvent.SHOP_PROFILE_TYPE_CHANGED, updateUserHandler);
    }

    public virtual void freeze(Event? @event)
    {
        removeUpdateListeners();
        _frozen = true;
    }

    public virtual void unfreeze(Event? @event = null)
    {
        if (!_frozen) return;

        _frozen = false;
        addUpdateListeners();
        updateUserHandler(null);
    }

    public virtual void updateUserHandler(Event? @event)
    {
        _count = _repository.user.currency.coins;
        _countTf.text = _count.ToString(CultureInfo.InvariantCulture);
    }

    public override void dispose()
    {
        base.dispose();
        removeUpdateListeners();
        _repository.removeEventListener(UIEvent.FREEZE_PANELS, freeze);
        _repository.removeEventListener(UIEvent.UNFREEZE_PANELS, unfreeze);
    }
}
