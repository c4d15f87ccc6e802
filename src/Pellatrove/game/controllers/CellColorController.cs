using System.Collections.Generic;

namespace pellatrove.game.controllers;

/// <summary>Cells that stones paint in one of two colours.</summary>
[NotBuiltYet]
public class CellColorController
{
    public virtual void updateCountOnField()
    {
    }

    /// <summary>Paints the cells that an explosion step touched.</summary>
    public virtual void update(List<Explosion> explosions, List<Combination>? combinations)
    {
    }

    /// <summary>The cells that the last step painted in a colour, less those that lost it.</summary>
    public virtual int diffCount(CellColor color) => 0;

    /// <summary>The colour that a blast paints, if any.</summary>
    public virtual CellColor? distributeColorExplosions(Explosion explosion) => null;

    /// <summary>The colour of the first of the stones that gives one.</summary>
    public virtual CellColor? distributeColorStones(List<GameStone> stones) => null;
}
