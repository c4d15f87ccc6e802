using System.Collections.Generic;
using pellatrove.game;
using pellatrove.graphics.pools;

namespace pellatrove.graphics.specialDrop;

/// <summary>A half-round body with an arrow below it; or a square one that serves the entrances around it, with an arrow to each.</summary>
public class PolySpecialDropArrowView(GameCell cell, List<GameStone> gameStones, List<Direction>? polyDirections)
    : SpecialDropArrowView(cell, gameStones, polyDirections)
{
    public const string POOL_ID_SQUARE_BODY = "squareDropBody";
    public const string POOL_ID_SEMICIRCLE_BODY = "semicircleDropBody";
    public const string POOL_ID_ARROW_BIG = "squareDropArrow";
    public const string POOL_ID_ARROW_SMALL = "semicircleDropArrow";
    public const string NAME_POLY_CELL = "square";
    public const string NAME_SINGLE_CELL = "semicircle";
    public const string NAME_POLY_ARROW = "drop_big";
    public const string NAME_SINGLE_ARROW = "drop_small";

    const float SEMICIRCLE_DY = -39;
    const float DROP_POINT_SCALE = 1.25f;
    const float STONES_SCALE = 2;

    static readonly Dictionary<Direction, string> mapDirectionToSlotName = new()
    {
        [Direction.BOTTOM] = "conteiner_down", [Direction.TOP] = "conteiner_top",
        [Direction.LEFT] = "conteiner_left", [Direction.RIGHT] = "conteiner_right",
    };

    protected readonly Dictionary<Direction, ArmaturePoolObject> _animatedArmatures = [];

    public override string bodyAnimationName => (isPolydropArrow ? NAME_POLY_CELL : NAME_SINGLE_CELL) + base.bodyAnimationName;

    public override void initialize()
    {
        if (!isPolydropArrow)
        {
            showBody(POOL_ID_SEMICIRCLE_BODY, SEMICIRCLE_DY, STONES_SCALE);
            showArrow(Direction.BOTTOM, POOL_ID_ARROW_SMALL);
            return;
        }
        showBody(POOL_ID_SQUARE_BODY, 0, STONES_SCALE);
        // Two stones would leave one side of the square empty.
        if (shown == 2) fill(NAME_STONE_SLOT + "3", createStoneItem(_gameStones[0]), STONES_SCALE);
        foreach (var direction in _polyDirections) showArrow(direction, POOL_ID_ARROW_BIG);
    }

    void showArrow(Direction direction, string id) =>
        fill(mapDirectionToSlotName[direction], _animatedArmatures[direction] = borrow(id), DROP_POINT_SCALE);

    public override void actionAnimate(GameCell neighbourCell)
    {
        var direction = isPolydropArrow
            ? Direction.getDirection(neighbourCell.posX - _cell.posX, neighbourCell.posY - _cell.posY)
            : Direction.BOTTOM;
        if (direction != null && _animatedArmatures.TryGetValue(direction, out var arrow))
            arrow.play(isPolydropArrow ? NAME_POLY_ARROW : NAME_SINGLE_ARROW, loop: false);
    }

    protected override SpecialDropArrowView create() => new PolySpecialDropArrowView(_cell, _gameStones, _polyDirections);
}
