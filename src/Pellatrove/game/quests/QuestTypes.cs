using pellatrove.game.quests.list;
using pellatrove.game.requirements;

namespace pellatrove.game.quests;

/// <summary>Who counts what a quest asks for.</summary>
static class QuestTypes
{
    /// <summary>The tasks that are done by playing.</summary>
    public static readonly Dictionary<string, Func<QuestItem>> PLAYED = new()
    {
        [QuestManager.SCORE_QUEST] = static () => new ScoreQuest(),
        [QuestManager.YELLOW_QUEST] = static () => new StoneTypeQuest(StoneType.YELLOW),
        [QuestManager.BLUE_QUEST] = static () => new StoneTypeQuest(StoneType.BLUE),
        [QuestManager.RED_QUEST] = static () => new StoneTypeQuest(StoneType.RED),
        [QuestManager.GREEN_QUEST] = static () => new StoneTypeQuest(StoneType.GREEN),
        [QuestManager.ORANGE_QUEST] = static () => new StoneTypeQuest(StoneType.ORANGE),
        [QuestManager.PURPLE_QUEST] = static () => new StoneTypeQuest(StoneType.PURPLE),
        [QuestManager.PINK_QUEST] = static () => new StoneTypeQuest(StoneType.PINK),
        [QuestManager.MILK_QUEST] = static () => new StoneTypeQuest(StoneType.MILK),
        [QuestManager.BOMB_QUEST] = static () => new StoneEffectQuest(StoneEffect.BOMB),
        [QuestManager.LINE_QUEST] = static () => new StoneEffectQuest(StoneEffect.HORIZONTAL, StoneEffect.VERTICAL),
        [QuestManager.SUPER_QUEST] = static () => new StoneEffectQuest(StoneEffect.SUPER),
        [QuestManager.SQUARE_QUEST] = static () => new StoneEffectQuest(StoneEffect.SQUARE),
        [QuestManager.DIAGONAL_QUEST] = static () => new StoneEffectQuest(StoneEffect.DIAGONAL),
        [QuestManager.ICE_QUEST] = static () => new IceQuest(),
        [QuestManager.STONES_QUEST] = static () => new StoneTypeQuest(
            StoneType.YELLOW, StoneType.BLUE, StoneType.RED, StoneType.GREEN, StoneType.ORANGE, StoneType.PURPLE, StoneType.PINK),
        [QuestManager.RUNE_QUEST] = static () => new StoneTypeQuest(
            StoneType.RUNE_BALL, StoneType.RUNE_CLAW, StoneType.RUNE_EYE, StoneType.RUNE_PAW),
        [QuestManager.MARCH_QUEST] = static () => new MarchQuest(),
        [QuestManager.BONUS_BONUS_QUEST] = static () => new BonusBonusQuest(
            RequirementSubtype.SUPER_SUPER, RequirementSubtype.BOMB_BOMB, RequirementSubtype.BOMB_SQUARE,
            RequirementSubtype.BOMB_SUPER, RequirementSubtype.LINE_BOMB, RequirementSubtype.LINE_LINE,
            RequirementSubtype.LINE_SQUARE, RequirementSubtype.LINE_SUPER, RequirementSubtype.SQUARE_SQUARE,
            RequirementSubtype.SQUARE_SUPER),
        [QuestManager.LINE_BOMB_QUEST] = static () => new BonusBonusQuest(RequirementSubtype.LINE_BOMB),
        [QuestManager.LEVEL_QUEST] = static () => new LevelQuest(),
    };
}
