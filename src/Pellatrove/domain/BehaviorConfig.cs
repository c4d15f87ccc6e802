namespace pellatrove.domain;

/// <summary>A kind of moves that the opponent may like, with its name for those who tune it.</summary>
/// <param name="typeBehavior">One of the types of <see cref="BehaviorData"/>.</param>
public record BehaviorConfig(int typeBehavior, string label)
{
    public static readonly List<BehaviorConfig> CONFIGS =
    [
        new(BehaviorData.TYPE_EXECUTED_GOAL, "Выполняется цель"),
        new(BehaviorData.TYPE_SPECIAL_DROP, "Цель в спец дропе"),
        new(BehaviorData.TYPE_SUPER_COMBO, "Бонус+бонус"),
        new(BehaviorData.TYPE_BONUS_COMBINATION, "Бонус создание"),
        new(BehaviorData.TYPE_RADIUS_3, "Радиус <=3х"),
        new(BehaviorData.TYPE_BOTTOM, "Под целью"),
        new(BehaviorData.TYPE_BONUSES_MERGE, "Бонус+бонус цель"),
        new(BehaviorData.TYPE_CHEST, "Сундук"),
        new(BehaviorData.TYPE_KEYS, "Ключи"),
        new(BehaviorData.TYPE_HORNS, "Рупор"),
        new(BehaviorData.TYPE_POSTER, "Постеры"),
        new(BehaviorData.TYPE_BARRIERS, "Блокеры"),
        new(BehaviorData.TYPE_COLOR_CELLS, "Цветные Ячейки"),
        new(BehaviorData.TYPE_ANTI_COLOR_CELLS, "Чужие Цветные Ячейки"),
        new(BehaviorData.TYPE_INKWELL, "Чернильница"),
        new(BehaviorData.TYPE_RANDOM, "Случайная"),
    ];
}
