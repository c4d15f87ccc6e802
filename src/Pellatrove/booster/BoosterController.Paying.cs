using com.morvane.pellatrove.analytics;
using com.morvane.pellatrove.analytics.commands;
using dorrel.console;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;

namespace pellatrove.booster;

/// <remarks>This part takes boosters off the player's stock.</remarks>
public partial class BoosterController
{
    const float TEST_DELAY = 0.01f;

    /// <summary>Start boosters for which the server hasn't answered yet.</summary>
    protected readonly Queue<string> _listStartBoosters = [];

    /// <summary>The player has chosen: the booster is paid for, and acts.</summary>
    public virtual void useApply()
    {
        Cc.logch(CHANNEL, "[apply] send request");
        _isApply = true;
        ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, true));
        if (testBooster != null)
        {
            Delayed.call0(TEST_DELAY, testResponse);
            return;
        }
        _repository.dispatchEvent(new UIEvent(UIEvent.FREEZE_PANELS));
        send(_currentBooster!, delayed: false, onResponse);
    }

    public virtual void testResponse() => act();

    public virtual void onResponse(ValueMap data)
    {
        Cc.logch(CHANNEL, "[apply] received response");
        var response = data["response"] as ValueMap;
        if (handler == null)
        {
            // The player has left the level in between.
            updateStock(response);
        }
        else if (processingResponse(response, handler.boosterName))
        {
            act();
            CategoryLevels.boosterUsed = true;
        }
        else
        {
            Cc.errorch(CHANNEL, "[apply] booster not used!");
            useCancel();
        }
        _repository.dispatchEvent(new UIEvent(UIEvent.UNFREEZE_PANELS));
    }

    /// <returns>Whether the server has taken the booster off the stock.</returns>
    public virtual bool processingResponse(ValueMap? response, string booster)
    {
        if (response?.ContainsKey("changed") != true) return false;

        ed.dispatchEvent(new AnalyticsEvent(AnalyticsEvent.BOOSTER_USE, booster));
        counter.addCounterValue(booster, 1);
        amplitude.boosterUse(booster, CategoryLevels.progress);
        makeEasier();
        updateStock(response);
        return true;
    }

    public virtual void onNetworkErrorLevelBooster(MethodQueueNode node)
    {
        Cc.logch(CHANNEL, "[apply] network error cancelled");
        node.method.clearOnNetworkErrorHandlers();
        useCancel();
        _repository.dispatchEvent(new UIEvent(UIEvent.UNFREEZE_PANELS));
    }

    /// <summary>Takes the chosen start boosters off the player's stock.</summary>
    public virtual void useStartBoosters()
    {
        var chosen = _repository.selectedStartBoosters;
        if (testBooster != null || chosen.Count == 0)
        {
            ed.dispatchEvent(new GameEvent(GameEvent.APPLY_START_BOOSTERS));
            return;
        }
        _repository.dispatchEvent(new UIEvent(UIEvent.FREEZE_PANELS));
        foreach (var name in chosen.Keys) _listStartBoosters.Enqueue(name);
        var left = chosen.Count;
        foreach (var name in chosen.Keys) send(name, delayed: --left > 0, onResponseStartBooster);
    }

    public virtual void onResponseStartBooster(ValueMap data)
    {
        Cc.logch(CHANNEL, "[StartBooster] received  response");
        processingResponse(data["response"] as ValueMap, _listStartBoosters.Dequeue());
        if (_listStartBoosters.Count > 0) return;

        ed.dispatchEvent(new GameEvent(GameEvent.APPLY_START_BOOSTERS));
        CategoryLevels.boosterUsed = true;
        _repository.dispatchEvent(new UIEvent(UIEvent.UNFREEZE_PANELS));
    }

    void act()
    {
        if (handler is not { } used) return;

        var name = used.boosterName;
        ed.dispatchEvent(new GameEvent(GameEvent.PREPARE_APPLY_BOOSTER, name));
        used.handle();
        ed.dispatchEvent(new GameEvent(GameEvent.APPLY_BOOSTER, name));
    }

    void updateStock(ValueMap? response)
    {
        _repository.user.boosters.parse(response?["boosters"] as ValueMap);
        _repository.dispatchEvent(new UserEvent(UserEvent.UPDATED));
    }

    /// <summary>In some levels, each booster also makes the next attempt easier.</summary>
    void makeEasier()
    {
        var level = _repository.currentLevel;
        if (!dataSources.balanceData.allowSimplification
            || _repository.user.findLevel(level) is not { canSimplificationByBoosters: true } record) return;

        var index = generator.getIndexByBooster(dataSources.balanceData.eases);
        record.indexByBoosters = index;
        ApiConnector.getInstance().call(Methods.makeSimplificationByBooster(level, index));
        _repository.dispatchEvent(new GameEvent(GameEvent.BOOSTER_SIMPLIFICATION, index));
    }

    void send(string booster, bool delayed, System.Action<ValueMap> callback)
    {
        var payment = new MethodLevelBooster(_repository.currentLevel, booster, delayed);
        payment.setOnNetworkErrorHandlers(onNetworkErrorLevelBooster, onNetworkErrorLevelBooster);
        ApiConnector.getInstance().call(payment, callback);
    }
}
