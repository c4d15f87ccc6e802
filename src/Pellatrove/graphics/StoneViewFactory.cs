using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;

namespace pellatrove.graphics;

/// <summary>Makes the pictures of stones, and tells each what its stone is like.</summary>
public static class StoneViewFactory
{
    static Dictionary<StoneType, Type> _stoneClassMap = [];

    public static void initialize(StoneViewClassMap classMapConfig) => _stoneClassMap = classMapConfig.classMap;

    /// <summary>A kind that has no class of its own looks like a common blocker or a plain stone.</summary>
    public static BaseStoneGfx getView(StoneType pStoneType) =>
        getStoneClass(pStoneType) is { } type ? (BaseStoneGfx)Activator.CreateInstance(type)!
        : pStoneType.barrier ? new BlockerGfx(pStoneType.name)
        : new SimpleStoneGfx();

    public static Type? getStoneClass(StoneType pStoneType) => _stoneClassMap.GetValueOrDefault(pStoneType);

    /// <summary>Whether the picture can show that kind, too. Never for a plain stone without a class.</summary>
    public static bool isCompatible(BaseStoneGfx pInstance, StoneType pStoneType) =>
        getStoneClass(pStoneType)?.IsInstanceOfType(pInstance)
        ?? (pStoneType.barrier && (pInstance as BlockerGfx)?.asset == pStoneType.name);

    /// <summary>Only tells: the picture changes when it begins its creation.</summary>
    public static void update(BaseStoneGfx pInstance, GameStone pStone, StoneAssets stoneAssets)
    {
        var (kind, effect, level) = (pStone.stoneType, pStone.effect, pStone.getLevel());
        switch (pInstance)
        {
            case SimpleStoneGfx simple:
                simple.setGfx(stoneAssets.getName(kind, effect, level), stoneAssets.needPlay(kind, effect), null);
                simple.setDefaulLayer(getDeafaultLayer(pStone));
                simple.updateMark(pStone.mark);
                simple.updateBonus(StoneEffect.isBonus(effect));
                break;
            case RuneGfx rune:
                rune.setGfx(stoneAssets.getName(kind, effect, level), play: false, null);
                rune.setDefaulLayer(getDeafaultLayer(pStone));
                break;
            case ChestGfx chest:
                chest.setChestData(pStone.chestData);
                chest.setDefaulLayer(getDeafaultLayer(pStone));
                break;
            case PlatformBtnGfx trigger:
                trigger.platformTrigger = pStone.platformTrigger;
                break;
            case FlowerGfx flower:
                flower.setColors(pStone.flowerColors, pStone.removedColorIndexes);
                break;
            case GhostGfx ghost:
                ghost.setGhostStone(pStone);
                break;
            case MilkGfx milk:
                milk.setFriend(pStone.friend);
                break;
        }
        pInstance.setEffect(effect.name);
        pInstance.setLevel(level);
    }

    /// <summary>The name of the layer that the stone belongs in.</summary>
    public static string getDeafaultLayer(GameStone stone)
    {
        if (stone.getBlockersLevel() > 0) return LayersSortOrder.LAYER_FIELD_STONE_MIDDLE;

        var kind = stone.getStoneType();
        if (kind == StoneType.CHEST) return LayersSortOrder.LAYER_FIELD_STONE_TOP;

        var standsOut = stone.effect == StoneEffect.CLIMB || kind.rune
            || kind == StoneType.PLATFORM_BTN || kind == StoneType.PLATFORM_LEVER;
        return standsOut ? LayersSortOrder.LAYER_FIELD_STONE_MOTION : LayersSortOrder.LAYER_FIELD_STONE_MIDDLE;
    }

    /// <summary>Before an explosion the picture learns which colours have been collected.</summary>
    public static void explodeUpdate(BaseStoneGfx view, GameStone stone) =>
        view.setColors(stone.flowerColors, stone.removedColorIndexes);
}
