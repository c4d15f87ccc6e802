/*
 * Records a swap as it stood before the move, so it must be created while both stones are still in
 * their old places.
 */
using pellatrove.game.data;

namespace pellatrove.game.stonesComponents;

/// <summary>Two stones that change places when one of them climbs, with the places they had.</summary>
public class ClimbSwaps(GameStone stone1, GameStone stone2, int motionType = 0, int motionPause = 0)
{
    protected GameStone _stone1 = stone1;
    protected GameStone _stone2 = stone2;
    /// <summary>
    /// Built from the coordinates at construction; moving the stones later leaves both positions
    /// unchanged.
    /// </summary>
    protected Position _position1 = new(stone1.posX, stone1.posY);
    protected Position _position2 = new(stone2.posX, stone2.posY);
    protected int _motionType = motionType;
    public int motionPause = motionPause;

    public virtual GameStone getStone1() => _stone1;

    public virtual GameStone getStone2() => _stone2;

    public virtual Position getPosition1() => _position1;

    public virtual Position getPosition2() => _position2;

    public virtual int getMotionType() => _motionType;
}
