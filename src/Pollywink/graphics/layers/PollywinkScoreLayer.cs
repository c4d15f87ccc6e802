using pellatrove.game;
using pellatrove.graphics.layers;

namespace pollywink.graphics.layers;

/// <summary>Knows how this game praises good moves.</summary>
public class PollywinkScoreLayer : ScoreLayer
{
    const int COLOR = 0xCC66FF;

    protected static readonly List<ComplementData> COMPLEMENTS =
        [new(1, 1250, "1", COLOR), new(2, 3000, "2", COLOR), new(3, 5000, "3", COLOR), new(4, 10000, "4", COLOR)];

    public override List<ComplementData> getComplements() => COMPLEMENTS;
}
