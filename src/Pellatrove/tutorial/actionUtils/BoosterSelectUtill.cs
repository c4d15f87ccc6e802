using injection;
using pellatrove.booster;
using pellatrove.configurations;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.sound;
using pellatrove.ui.field;
using vantex.events;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Waits for the player to take a booster from the panel.</summary>
public class BoosterSelectUtill : BoosterFieldClickUtill
{
    [Injected] protected IGameConstants _constants;

    /// <summary>The player may not have it yet.</summary>
    public override bool isPossible => button is { visible: true, enabled: true };

    BoosterButton? button => _ui.boostersPanel.getBoosterButton(booster);

    public override void execute(Action callback)
    {
        base.execute(callback);
        _ed.addEventListener(BoosterEvent.BOOSTER, onBoosterActivated, priority: int.MaxValue);
        var place = button!.getBounds(button);
        _tutorialView.drawBlockerForButton(
            button, place, _constants.boosterSelectUtillTap, place.x + place.width / 2, place.y + place.height / 2);
        _constructor.setAvailableMoveStones(false);
        Repository.getInstance().soundManager.playSound(Sounds.CLEW_APPEAR);
        callback();
    }

    public override void dispose()
    {
        _ed.removeEventListener(BoosterEvent.BOOSTER, onBoosterActivated);
        _ui.boostersPanel.enableButtons();
        base.dispose();
    }

    /// <summary>
    /// Hears of it before the booster does. The paw needs no aim: it acts at once, and the lesson goes on when the board rests.
    /// </summary>
    void onBoosterActivated(Event @event)
    {
        _ed.removeEventListener(BoosterEvent.BOOSTER, onBoosterActivated);
        _ui.boostersPanel.disableButtons();
        _constructor.closeMessageCallback(nextStep: _actionsData.actionType != TutorialActionsData.BOOSTER_PAW_SELECT);
    }
}
