namespace pellatrove.game.quests.list;

/// <summary>Counts what happens on the board.</summary>
/// <param name="keys">What counts, by its names in the <see cref="LevelCounter"/>.</param>
public abstract class CounterQuest(IEnumerable<string> keys) : QuestItem
{
    readonly List<string> _keys = [.. keys];

    public override void updateCounter(LevelCounter counter)
    {
        foreach (var key in _keys) questData.addCount(counter.getValue(key));
    }
}

/// <summary>Counts points.</summary>
public class ScoreQuest() : CounterQuest([LevelCounter.SCORES]);

/// <summary>Counts broken ice.</summary>
public class IceQuest() : CounterQuest([LevelCounter.ICE_CELL]);

/// <summary>Counts moves.</summary>
public class MarchQuest() : CounterQuest([LevelCounter.MOVES_MADE]);

/// <summary>Counts stones of some kinds.</summary>
public class StoneTypeQuest(params StoneType[] stoneTypes) : CounterQuest(stoneTypes.Select(static type => type.name));

/// <summary>Counts the blasts of some bonuses.</summary>
public class StoneEffectQuest(params StoneEffect[] stoneEffects) : CounterQuest(stoneEffects.Select(static effect => effect.name));

/// <summary>Counts bonuses that were swapped with each other.</summary>
public class BonusBonusQuest(params string[] bonusTypes) : CounterQuest(bonusTypes);
