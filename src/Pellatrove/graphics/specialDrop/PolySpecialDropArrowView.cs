/*
 * Builds a drop view as one body armature whose slots carry the stones and arrows, all borrowed
 * from the pool through the base class, which gives them back on disposal. The presence of poly
 * directions decides the form: body, arrows and animation names all follow from it. After
 * initialize, actionAnimate finds the arrow for the entrance where a stone comes in and plays its
 * drop.
 */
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
    public const string NAME_ARROW_SLOT_TOP = "conteiner_top";
    public const string NAME_ARROW_SLOT_BOTTOM = "conteiner_down";
    public const string NAME_ARROW_SLOT_LEFT = "conteiner_left";
    public const string NAME_ARROW_SLOT_RIGHT = "conteiner_right";

    const float SEMICIRCLE_DY = -39;
    const float DROP_POINT_SCALE = 1.25f;
    const float STONES_SCALE = 2;

    static readonly Dictionary<Direction, string> mapDirectionToSlotName = new()
    {
        [Direction.BOTTOM] = NAME_ARROW_SLOT_BOTTOM, [Direction.TOP] = NAME_ARROW_SLOT_TOP,
        [Direction.LEFT] = NAME_ARROW_SLOT_LEFT, [Direction.RIGHT] = NAME_ARROW_SLOT_RIGHT,
    };

    /// <summary>
    /// Serves only to find an arrow by its side; giving it back is left to the base class.
    /// </summary>
    protected readonly Dictionary<Direction, ArmaturePoolObject> _animatedArmatures = [];

    /// <summary>
    /// Seven stones on a square body give "square5", as the base class stops counting at five.
    /// </summary>
    public override string bodyAnimationName => (isPolydropArrow ? NAME_POLY_CELL : NAME_SINGLE_CELL) + base.bodyAnimationName;

    public override void initialize()
    {
        if (isPolydropArrow)
        {
            initializePolydropArrow();
            return;
        }
        showBody(POOL_ID_SEMICIRCLE_BODY, SEMICIRCLE_DY, STONES_SCALE);
        showArrow(Direction.BOTTOM, POOL_ID_ARROW_SMALL);
    }

    protected virtual void initializePolydropArrow()
    {
        // The body must come first, since fill hangs stones and arrows on it. With two stones,
        // slot 3 gets a second armature of the first stone, while the body still plays "square2".
        showBody(POOL_ID_SQUARE_BODY, 0, STONES_SCALE);
        // Two stones would leave one side of the square empty.
        if (shown == 2) fill(NAME_STONE_SLOT + "3", createStoneItem(_gameStones[0]), STONES_SCALE);
        foreach (var direction in _polyDirections) showArrow(direction, POOL_ID_ARROW_BIG);
    }

    /// <summary>
    /// Only the four mapped directions have a slot; another one would throw. The arrow loops its
    /// default animation until actionAnimate changes it.
    /// </summary>
    void showArrow(Direction direction, string id) =>
        fill(mapDirectionToSlotName[direction], _animatedArmatures[direction] = geteAnimationFromPool(id), DROP_POINT_SCALE);

    public override void actionAnimate(GameCell neighbourCell)
    {
        // The cell's offset from the view's own gives the side; without an arrow there, nothing
        // plays.
        var direction = isPolydropArrow ? getDirectionByPosistions(neighbourCell.posX, neighbourCell.posY) : Direction.BOTTOM;
        if (direction != null && _animatedArmatures.TryGetValue(direction, out var arrow))
            arrow.play(isPolydropArrow ? NAME_POLY_ARROW : NAME_SINGLE_ARROW, loop: false);
    }

    Direction? getDirectionByPosistions(int x, int y) => Direction.getDirection(x - _cell.posX, y - _cell.posY);

    /// <summary>
    /// Left uninitialized, because clone calls initialize itself and then needs the body that this
    /// class builds.
    /// </summary>
    protected override SpecialDropArrowView create() => new PolySpecialDropArrowView(_cell, _gameStones, _polyDirections);
}
