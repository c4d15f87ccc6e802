using injection;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.data;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.ui.field.interfaces;

namespace pellatrove.game.commands;

/// <summary>Tells whose turn it is, as long as there is one more.</summary>
public class ChangeHeroesCommand : ICommand
{
    [Injected] protected GameEvent _event;
    [Injected] protected GameField _field;
    [Injected] protected BossAIController _bossAI;
    [Injected] protected IScoreLayer _scores;
    [Injected] protected IGameFieldUI _gameFieldUI;

    public virtual void execute()
    {
        var to = ((ChangeHeroesEventData)_event.data!).to;
        if (_field.isLevelEnd() == GameField.LEVEL_STATUS_PLAY)
            _scores.showTurn(to == ChangeHeroesEventData.ANTAGONIST ? ComplementData.BOSS_TURN : ComplementData.USER_TURN, _bossAI.getTurnTime());
        _gameFieldUI.balcony.changeHero(to);
        _gameFieldUI.bossAIPanel.updateGlow();
    }
}
