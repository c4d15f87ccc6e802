using injection;
using pellatrove.domain;
using pellatrove.game.controllers;

namespace pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

/// <summary>Paints cells in the mover's own colour, or for a player in one that a goal still wants.</summary>
public class ColorCellsBehavior : TypeCombinationChecker
{
    [Injected] protected CellColorController _colorController;

    public override int type => BehaviorData.TYPE_COLOR_CELLS;

    public override bool check(Combination combination) =>
        field.player
            ? _goalUtils.paints?.Exists(paint => diffCount(paint) > 0) ?? diffCount(CellColor.LIGHT) > 0
            : _colorController.diffCount(CellColor.DARKNESS) > 0;

    /// <summary>The cells of a colour that the move has added.</summary>
    public virtual int diffCount(CellColor color) =>
        _goalUtils.getValue(color.nameColor) - _goalUtils.getCopyValue(color.nameColor);
}

/// <summary>Paints cells in the other side's colour.</summary>
public class AntiColorCellsBehavior : ColorCellsBehavior
{
    public override int type => BehaviorData.TYPE_ANTI_COLOR_CELLS;

    public override bool check(Combination combination) => diffCount(field.player ? CellColor.DARKNESS : CellColor.LIGHT) > 0;
}
