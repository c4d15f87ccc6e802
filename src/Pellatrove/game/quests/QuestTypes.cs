using System.Collections.Generic;
using pellatrove.game.requirements;

namespace pellatrove.game.quests;

/// <summary>What the tasks of a quest ask for.</summary>
static class QuestTypes
{
    /// <summary>The tasks of the board, by what they count in the <see cref="LevelCounter"/>.</summary>
    public static readonly Dictionary<string, string[]> COUNTED = new()
    {
        [QuestManager.SCORE_QUEST] = [LevelCounter.SCORES],
        [QuestManager.YELLOW_QUEST] = [StoneType.YELLOW.name],
        [QuestManager.BLUE_QUEST] = [StoneType.BLUE.name],
        [QuestManager.RED_QUEST] = [StoneType.RED.name],
        [QuestManager.GREEN_QUEST] = [StoneType.GREEN.name],
        [QuestManager.ORANGE_QUEST] = [StoneType.ORANGE.name],
        [QuestManager.PURPLE_QUEST] = [StoneType.PURPLE.name],
        [QuestManager.PINK_QUEST] = [StoneType.PINK.name],
        [QuestManager.MILK_QUEST] = [StoneType.MILK.name],
        [QuestManager.BOMB_QUEST] = [StoneEffect.BOMB.name],
        [QuestManager.LINE_QUEST] = [StoneEffect.HORIZONTAL.name, StoneEffect.VERTICAL.name],
        [QuestManager.SUPER_QUEST] = [StoneEffect.SUPER.name],
        [QuestManager.SQUARE_QUEST] = [StoneEffect.SQUARE.name],
        [QuestManager.DIAGONAL_QUEST] = [StoneEffect.DIAGONAL.name],
        [QuestManager.ICE_QUEST] = [LevelCounter.ICE_CELL],
        [QuestManager.STONES_QUEST] =
        [
            StoneType.YELLOW.name, StoneType.BLUE.name, StoneType.RED.name, StoneType.GREEN.name, StoneType.ORANGE.name,
            StoneType.PURPLE.name, StoneType.PINK.name,
        ],
        [QuestManager.RUNE_QUEST] =
            [StoneType.RUNE_BALL.name, StoneType.RUNE_CLAW.name, StoneType.RUNE_EYE.name, StoneType.RUNE_PAW.name],
        [QuestManager.MARCH_QUEST] = [LevelCounter.MOVES_MADE],
        [QuestManager.BONUS_BONUS_QUEST] =
        [
            RequirementSubtype.SUPER_SUPER, RequirementSubtype.BOMB_BOMB, RequirementSubtype.BOMB_SQUARE,
            RequirementSubtype.BOMB_SUPER, RequirementSubtype.LINE_BOMB, RequirementSubtype.LINE_LINE,
            RequirementSubtype.LINE_SQUARE, RequirementSubtype.LINE_SUPER, RequirementSubtype.SQUARE_SQUARE,
            RequirementSubtype.SQUARE_SUPER,
        ],
        [QuestManager.LINE_BOMB_QUEST] = [RequirementSubtype.LINE_BOMB],
    };
}
