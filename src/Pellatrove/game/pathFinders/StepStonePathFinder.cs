using System.Collections.Generic;

namespace pellatrove.game.pathFinders;

/// <summary>Lets stones fall cell by cell, all of them in step.</summary>
[NotBuiltYet]
public class StepStonePathFinder : AbstractStonePathfinder
{
    public override void findStonesPaths()
    {
    }

    public override List<GameCell> getSpawnCells() => [];

    public override Dictionary<GameCell, GameStone> getSpawnTempCells() => [];
}
