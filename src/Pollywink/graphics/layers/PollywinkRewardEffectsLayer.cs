using injection;
using pellatrove.domain;
using pellatrove.graphics.layers;
using pellatrove.state;
using pellatrove.ui.field;
using quorlin.display;
using vantex.geom;

namespace pollywink.graphics.layers;

/// <summary>Lets the boosters of this game fly to their buttons.</summary>
public class PollywinkRewardEffectsLayer : RewardEffectsLayer
{
    public const string TEMPLATE_MAP_LANDSCAPE = "templateResourcesMap_landscape.json";
    public const string TEMPLATE_MAP_PORTRAIT = "templateResourcesMap_portrait.json";

    [Element("BoosterWandButton")] protected BoosterButton _wandButton;
    [Element("BoosterPawButton")] protected BoosterButton _pawButton;
    [Element("BoosterMoveButton")] protected BoosterButton _moveButton;
    [Injected] protected StateManager _stateManager;

    (string name, BoosterButton button)[] boosters => [("wand", _wandButton), ("move", _moveButton), ("paw", _pawButton)];

    public override void initTemplates()
    {
        if (_repository.currentStateName == GameState.MAP_STATE) setTemplates(TEMPLATE_MAP_LANDSCAPE, TEMPLATE_MAP_PORTRAIT);
        else base.initTemplates();
    }

    public override void onPreResize() => maxScale =
        !_repository.isMobile && _repository.currentStateName is GameState.LEVEL_STATE or GameState.TUTORIAL_LEVEL ? 1 : ANY_SCALE;

    public override void updateBoostersWithReward(List<RewardAnimationData>? rewardParams)
    {
        var coming = _isManualCorrectionDisabled ? [] : rewardParams ?? [];
        foreach (var (name, button) in boosters)
        {
            button.setText(name, countOf(name) - coming.Where(reward => reward.name == name).Sum(static reward => reward.count));
            if ((_stateManager.currentState as LevelState)?.getUI()?.boostersPanel.getBoosterButton(name) is { } seen) cover(seen, button);
        }
    }

    public override void updateBooster(RewardAnimationData reward) =>
        (getTarget(reward.name) as BoosterButton)?.setText(reward.name, countOf(reward.name));

    public override void disableBoostersButtons()
    {
        foreach (var (_, button) in boosters) button.touchable = false;
    }

    public override DisplayObject? getTarget(string? name) =>
        boosters.FirstOrDefault(booster => booster.name == name).button ?? base.getTarget(name);

    /// <summary>A level moves its buttons together while others are yet to come.</summary>
    void cover(BoosterButton seen, BoosterButton button)
    {
        var (place, own) = (placeOf(seen), placeOf(button));
        button.setPosition(button.x + place.x - own.x, button.y + place.y - own.y);
    }

    Point placeOf(BoosterButton button) => globalToLocal(button.content.localToGlobal(new Point(0, 0)));

    int countOf(string booster) => _repository.user.boosters.getCount(booster);
}
