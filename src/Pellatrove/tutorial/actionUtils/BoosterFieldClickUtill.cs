using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.ui.field.interfaces;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Lends the player a booster for the lesson, if he has none.</summary>
public class BoosterFieldClickUtill : TutorialLevelActionUtil
{
    [Injected] protected IGameFieldUI _ui;
    [Injected] protected BoosterController _boosterController;

    /// <summary>The player has taken it already.</summary>
    public override bool isPossible => _boosterController.isHandler();

    protected string booster => _actionsData.booster ?? "";

    public override void execute(Action callback)
    {
        if (Repository.getInstance().user.boosters.getCount(booster) == 0) setTestBooster(booster, 1);
    }

    public override void dispose()
    {
        if (_boosterController.testBooster == booster) setTestBooster(null, 0);
    }

    void setTestBooster(string? name, int count)
    {
        _boosterController.testBooster = name;
        _ui.boostersPanel.setText(booster, count);
    }
}
