using System.Collections.Generic;
using pellatrove.game.data;

namespace pellatrove.game.controllers;

/// <summary>Posters under the ice.</summary>
[NotBuiltYet]
public class PosterController : MechanicToCome
{
    public virtual List<Poster> allPosters => [];

    /// <summary>The posters that are still covered.</summary>
    public virtual int getCountDirtyPosters() => 0;

    /// <summary>The last ice of the cell has gone.</summary>
    public virtual void hitPostersAtCell(GameCell cell)
    {
    }

    /// <summary>A belt has carried ice, or posters, elsewhere.</summary>
    public virtual void setPostersToField()
    {
    }

    public virtual void setupSource()
    {
    }
}
