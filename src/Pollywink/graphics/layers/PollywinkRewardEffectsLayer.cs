using injection;
using pellatrove.domain;
using pellatrove.graphics.layers;
using pellatrove.state;
using pellatrove.ui.field;
using quorlin.display;

namespace pollywink.graphics.layers;

/// <summary>Lets the boosters of this game fly to their buttons.</summary>
public class PollywinkRewardEffectsLayer : RewardEffectsLayer
{
    public const string TEMPLATE_MAP_LANDSCAPE = "templateResourcesMap_landscape.json";
    public const string TEMPLATE_MAP_PORTRAIT = "templateResourcesMap_portrait.json";

    [Element("BoosterWandButton")] protected BoosterButton _wandButton;
    [Element("BoosterPawButton")] protected BoosterButton _pawButton;
    [Element("BoosterMoveButton")] protected BoosterButton _moveButton;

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
            button.setText(name, countOf(name) - coming.Where(reward => reward.name == name).Sum(static reward => reward.count));
    }

    public override void updateBooster(RewardAnimationData reward) =>
        (getTarget(reward.name) as BoosterButton)?.setText(reward.name, countOf(reward.name));

    public override void disableBoostersButtons()
    {
        foreach (var (_, button) in boosters) button.touchable = false;
    }

    public override DisplayObject? getTarget(string? name) =>
        boosters.FirstOrDefault(booster => booster.name == name).button ?? base.getTarget(name);

    int countOf(string booster) => _repository.user.boosters.getCount(booster);
}
