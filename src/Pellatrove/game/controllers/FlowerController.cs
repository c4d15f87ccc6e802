using injection;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;
using pellatrove.game.stonesComponents;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// Flowers, of which each blossom wants a colour: a hit by a stone of that colour takes it off, and any other leaves the flower as
/// it is.
/// </summary>
public class FlowerController
{
    /// <summary>Blasts that take any blossom.</summary>
    static readonly HashSet<ExplosionEffect> OF_ALL_COLOURS =
    [
        ExplosionEffect.SUPER_SUPER, ExplosionEffect.ICE_CREAM_ROLL, ExplosionEffect.ICE_CREAM_ROLL_BONUS,
        ExplosionEffect.ICE_CREAM_SUPER, ExplosionEffect.BOSS_AI_BONUS,
    ];

    [Injected] protected GeneratorContainer _generator;
    [Injected] protected GameField _field;
    [Injected] protected IEventDispatcher _ed;

    /// <summary>The level has had flowers.</summary>
    bool _areThereAny;

    // Colours

    /// <summary>Gives blossoms without a colour of their own one that falls at their place, a different one each.</summary>
    public virtual void setupSource()
    {
        foreach (var flower in _field.selectStones(StoneSelector.FLOWER_STONES, SelectType.ALL_FIELD))
        {
            _areThereAny = true;
            flower.removedColorIndexes ??= [];
            flower.flowerColors ??= FlowerColorsData.ofAnyColour(flower.level);
            chooseColours(flower, flower.flowerColors.stoneTypes);
        }
    }

    void chooseColours(GameStone flower, List<StoneType> wanted)
    {
        if (!wanted.Contains(StoneType.REGULAR_ANY)) return;

        var free = _generator.getCommonStoneTypes(flower.posX, flower.posY).Except(wanted).ToList();
        for (var i = 0; i < wanted.Count; i++)
        {
            if (wanted[i] != StoneType.REGULAR_ANY) continue;

            wanted[i] = free.Count > 0 ? free[^1] : StoneType.RANDOM;
            if (free.Count > 0) free.RemoveAt(free.Count - 1);
        }
    }

    /// <summary>Gives a flower that has just come its blossoms.</summary>
    /// <param name="random">Any colour takes them.</param>
    public virtual void updateSpawnFlower(GameStone stone, bool random)
    {
        if (stone.getStoneType() != StoneType.FLOWER) return;

        _areThereAny = true;
        stone.updateStoneEffect(stone.info.getEffect());
        stone.flowerColors = new FlowerColorsData();
        stone.removedColorIndexes = [];
        for (var i = 0; i < stone.level; i++)
            stone.flowerColors.stoneTypes.Add(
                random ? StoneType.RANDOM : _field.generateShuffleStone(stone.posX, stone.posY).getStoneType());
    }

    /// <summary>The first blossom that the stone, or its blast, would take; -1 when there is none. A stone never takes two.</summary>
    public static int indexOfFlowerColor(GameStone gameStone, GameStone flowerStone, ExplosionEffect? effect)
    {
        if (flowerStone is not { flowerColors.stoneTypes: { } wanted, removedColorIndexes: { } removed }) return -1;
        if (gameStone.stoneType == StoneType.RANDOM && gameStone.effect == StoneEffect.NONE && effect != ExplosionEffect.BOSS_AI_BONUS)
            return -1;
        if (removed.ContainsValue(gameStone)) return -1;

        var takesAny = effect != null && OF_ALL_COLOURS.Contains(effect);
        for (var i = 0; i < wanted.Count; i++)
            if (!removed.ContainsKey(i) && (takesAny || isTakenBy(wanted[i], gameStone.getStoneType()))) return i;
        return -1;
    }

    static bool isTakenBy(StoneType wanted, StoneType kind) =>
        wanted == kind || wanted == StoneType.RANDOM && kind.regular;

    // Hits

    /// <summary>Whether the present explosion has got through all that covers the flower.</summary>
    public virtual bool availableFlower(GameStone? stone) =>
        stone != null && stone.stoneType == StoneType.FLOWER && stone.explodeIteration >= stone.getBlockersLevel();

    /// <summary>Lets a stone take the blossom that wants its colour; a test only tells whether it would.</summary>
    public virtual bool removeFlowerColor(GameStone gameStone, GameStone flowerStone, ExplosionEffect? effect, bool test = false) =>
        setRemovedIndex(indexOfFlowerColor(gameStone, flowerStone, effect), flowerStone, gameStone, test);

    public virtual bool setRemovedIndex(int index, GameStone flowerStone, GameStone gameStone, bool test)
    {
        if (index < 0 || flowerStone.removedColorIndexes!.ContainsKey(index)) return false;
        if (flowerStone.explodeIteration < flowerStone.getBlockersLevel()) return false;

        if (!test) flowerStone.removedColorIndexes[index] = gameStone;
        return true;
    }

    /// <summary>Takes the next blossom of each flower, or all of them, whatever their colours.</summary>
    public virtual void removeRandomFlowerColor(List<GameStone> stones, bool all = false)
    {
        foreach (var stone in stones)
        {
            if (stone.getStoneType() != StoneType.FLOWER || stone.flowerColors == null) continue;
            for (var i = 0; i < stone.flowerColors.stoneTypes.Count; i++)
                if (setRemovedIndex(i, stone, stone, test: false) && !all) break;
        }
    }

    /// <summary>Takes out of the stones that a blast reaches the flowers of which it takes no blossom.</summary>
    /// <param name="gameStones">Those whose blast it is.</param>
    public virtual void filterExplodeStones(List<GameStone> gameStones, List<GameStone>? explodedStones,
        ExplosionEffect? effect, Explosion? parentExplosion)
    {
        if (!_areThereAny) return;
        for (var i = 0; i < explodedStones?.Count; i++)
        {
            var stone = explodedStones[i];
            if (availableFlower(stone) && !isHitBy(gameStones, stone, effect, parentExplosion)) explodedStones.RemoveAt(i--);
        }
    }

    bool isHitBy(List<GameStone> gameStones, GameStone flower, ExplosionEffect? effect, Explosion? parentExplosion)
    {
        var isHit = false;
        foreach (var stone in gameStones)
        {
            isHit |= removeFlowerColor(stone, flower, effect);
            if (isHit && effect != null) return true;
        }
        return isHit || parentExplosion?.effect == ExplosionEffect.SQUARE && removeFlowerColor(parentExplosion.stone, flower, effect);
    }

    /// <summary>A mirror's copy takes blossoms beside it, too.</summary>
    public virtual void mirrorRemoveFlowerColor(GameStone gameStone, Explosion explosion)
    {
        foreach (var direction in Direction.NORMAL)
        {
            var near = _field.getStoneNear(gameStone.posX, gameStone.posY, direction, SelectType.ACTIVE_FIELD);
            if (!availableFlower(near) || !removeFlowerColor(gameStone, near!, null)) continue;

            explosion.addExplosion(near!, ExplosionEffect.INVISIBLE, subType: explosion.subType);
            _field.removeStone(near!);
        }
    }

    // Blossoms on their way to the goal

    /// <summary>Lets each hit of a flower send the blossom that it has taken.</summary>
    public virtual void updateExplosions(List<Explosion> explosions)
    {
        if (!_areThereAny) return;
        resetExplodeIteration(explosions);
        processed(explosions);
        resetExplodeIteration(explosions);
    }

    public virtual void resetExplodeIteration(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
        {
            explosion.stone.explodeIteration = 0;
            resetExplodeIteration(explosion.explosions);
        }
    }

    public virtual void processed(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
        {
            if (explosion.markOnly) continue;
            explosion.stone.explodeIteration++;
            sendBlossom(explosion);
            processed(explosion.explosions);
        }
    }

    static void sendBlossom(Explosion explosion)
    {
        var stone = explosion.stone;
        if (stone.getStoneType() != StoneType.FLOWER || stone.getBlockersLevel() >= stone.explodeIteration) return;

        foreach (var (index, taker) in stone.removedColorIndexes ?? [])
        {
            if (taker == null) continue;
            explosion.addSubEffect(ConcreteEffect.FLOWER_TO_PANEL, index);
            stone.removedColorIndexes![index] = null;
            return;
        }
    }

    // What is seen

    /// <summary>Lets the flowers that the window has come to blossom.</summary>
    /// <param name="forceVisible">The window is about to move.</param>
    public virtual void updateCrateFlowers(bool forceVisible)
    {
        if (_areThereAny && !forceVisible) _ed.dispatchEvent(new GameEvent(GameEvent.CREATE_FLOWERS_VIEW));
    }
}
