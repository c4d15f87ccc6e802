using System.Collections.Generic;
using pellatrove.game.stonesComponents;

namespace pellatrove.dataSourcesObjs;

/// <summary>The boosters that a level offers before it starts.</summary>
[NotBuiltYet]
public class StartBoosterDataSource
{
    /// <summary>The boosters wait until so many moves have been made.</summary>
    public int firstMove;

    public Dictionary<string, StartBoosterData> startBoosters = [];
}
