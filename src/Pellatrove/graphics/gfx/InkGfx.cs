using pellatrove.game;
using pellatrove.graphics.layers;

namespace pellatrove.graphics.gfx;

/// <summary>The ink on a stone. Its last layer lets marks and craft stones shine through.</summary>
public class InkGfx : StoneBlockerGfx
{
    public const string INK_ELEMENT_GRAPHICS = "inkElementLvl";
    public const string INK_ELEMENT_MARK_GRAPHICS = "inkElementMark";
    public const string INK_ELEMENT_CRAFT_GRAPHICS = "inkElementCraft";

    protected string? _gfxName;
    protected string? _animationName;

    public override string layer => LayersSortOrder.LAYER_FIELD_STONE_BLOCKER_INK;

    public override void update(GameStone stone)
    {
        _stone = stone;
        var newLevel = getMaxLevel(getBlockerLevel());
        if (noNeedUpdate(newLevel))
            return;
        if (newLevel > 0)
            choose(newLevel);
        updateView(newLevel);
    }

    public override string? gfxName() => _gfxName;

    public override string? animationName() => _animationName;

    public override int getBlockerLevel() => _stone.inkElementLevel;

    public override StoneBlockerGfx clone() => cloneInto(new InkGfx());

    void choose(int newLevel) => (_gfxName, _animationName) = newLevel switch
    {
        1 when _stone.mark => (INK_ELEMENT_MARK_GRAPHICS, null),
        1 when _stone.stoneType == StoneType.CRAFT && _stone.level > 1 => (INK_ELEMENT_CRAFT_GRAPHICS, null),
        _ => (INK_ELEMENT_GRAPHICS, $"{INK_ELEMENT_GRAPHICS}{newLevel}"),
    };
}
