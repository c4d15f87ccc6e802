using com.morvane.pellatrove.analytics;
using pellatrove.domain;
using pellatrove.misc;

namespace pellatrove.game.tableParsers;

/// <summary>Gives the stone an effect, and the kind that goes with it.</summary>
public class StoneEffectParser(StoneEffect effect) : ITableParser
{
    public void parse(FieldTable fieldTable, GameStone? stone, GameCell cell, string key, object? value, ValueMap cfg)
    {
        if (stone == null) return;
        stone.effect = effect;
        if (effect == StoneEffect.MILK_2 || effect == StoneEffect.MILK_3)
        {
            stone.friend ??= Repository.getInstance().stoneFriendManager.generateFriend();
            stone.stoneType = StoneType.MILK;
        }
        else if (StoneEffect.isFlowers(effect))
        {
            stone.stoneType = StoneType.FLOWER;
        }
        else if (effect == StoneEffect.SWIPE)
        {
            CategoryLevels.createdSwipesCount++;
        }
    }
}
