using pellatrove.game.unitTest.behaviorPatterns;

namespace pellatrove.game.headless;

/// <summary>Notes the seeds that the search for hints gets.</summary>
class SeedNotes : HintsManager
{
    public List<uint> seeds = [];

    public override void setSeed(uint seed)
    {
        seeds.Add(seed);
        base.setSeed(seed);
    }
}
