using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using pellatrove.graphics.layers;

namespace pellatrove.game.selector;

/// <summary>The stones that a side's goals still need: the opponent's goals for player false, else the player's.</summary>
public class GEM_COLLECT(
    LevelCompleteController completeController, BossAIController bossAIController, bool? player = null) : IStoneSelector
{
    readonly Dictionary<string, LevelRequirement> _goals =
        player == false ? bossAIController.bossStoneCheckers() : completeController.stoneCheckers();

    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && !stone.isIndestructible() && stone.stoneType != StoneType.GHOST
        && completeController.stoneActive(stone.stoneType.name, _goals);
}

/// <summary>Flowers that still want the colour of a stone.</summary>
public class FLOWER_STONES_BY_TYPE(GameStone gameStone) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { } flower && flower.getStoneType() == StoneType.FLOWER
        && FlowerController.indexOfFlowerColor(gameStone, flower, null) >= 0;
}

/// <summary>Ice-cream stones that no hint points at.</summary>
public class ICE_CREAM_NO_HINT(HintsLayer hintsLayer) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone.effect == StoneEffect.ICE_CREAM && !hintsLayer.hasHintAnimation(stone);
}
