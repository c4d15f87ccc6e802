using pellatrove.game;
using pellatrove.graphics.pools;
using pellatrove.graphics.specialDrop;

namespace pollywink.graphics.layers;

/// <summary>A basket over an entrance shows the stones that come out of it, one after the other.</summary>
public class PollywinkSpecialDropArrowRigwelledView(GameCell cell, List<GameStone> gameStones, List<Direction>? polyDirections)
    : SpecialDropArrowView(cell, gameStones, polyDirections)
{
    public const string POOL_ID_BODY = "dropBody";
    public const string POOL_ID_ARROW = "dropArrow";
    public const string NAME_SINGLE_CELL = "cat";
    public const string NAME_SINGLE_ARROW = "dropCat_eye";
    public const string NAME_ARROW_SLOT = "conteiner_down";
    public const float BODY_DY = -39;
    public const float DROP_POINT_SCALE = 1;
    public const float STONES_SCALE = 1;

    ArmaturePoolObject? _arrow;

    public override string bodyAnimationName => NAME_SINGLE_CELL + base.bodyAnimationName;

    public override void initialize()
    {
        showBody(POOL_ID_BODY, BODY_DY, STONES_SCALE);
        fill(NAME_ARROW_SLOT, _arrow = geteAnimationFromPool(POOL_ID_ARROW), DROP_POINT_SCALE);
    }

    public override void actionAnimate(GameCell neighbourCell) => _arrow?.play(NAME_SINGLE_ARROW, loop: false);

    protected override SpecialDropArrowView create() => new PollywinkSpecialDropArrowRigwelledView(_cell, _gameStones, _polyDirections);
}

/// <summary>Every entrance has a basket of its own.</summary>
public class PollywinkSpecialDropArrowFactory : SpecialDropArrowFactory
{
    public override Type specialDropArrowClass => typeof(PollywinkSpecialDropArrowRigwelledView);
}
