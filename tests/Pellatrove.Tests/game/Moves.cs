using pellatrove.game.generators;

namespace pellatrove.game;

/// <summary>Single moves on the board of a test, and what they drew.</summary>
static class Moves
{
    extension(TestLevel level)
    {
        /// <summary>Moves a stone onto another one, and answers what they do together.</summary>
        public List<Combination> swap((int x, int y) from, (int x, int y) to)
        {
            var (moved, partner) = (level.stone(from.x, from.y), level.stone(to.x, to.y));
            level.field.swap(moved, partner);
            return level.field.findCombinations([moved, partner]);
        }

        public void explode(List<Combination> combinations) => new HeadlessPlay(level).explode(combinations);

        /// <summary>Sets off one stone.</summary>
        public void explode(int x, int y) => level.explode([new Combination(level.stone(x, y))]);

        public void explodeMatches()
        {
            var play = new HeadlessPlay(level);
            play.explode(play.matches());
        }

        /// <summary>How many numbers the field has drawn since it got a seed.</summary>
        public int drawsSince(int seed)
        {
            var replay = new RandomGenerator();
            replay.initSeed(seed);
            return count(level.random.nextInt(int.MaxValue), () => replay.nextInt(int.MaxValue));
        }

        /// <summary>How many numbers the stones have drawn since they got a seed.</summary>
        public int stoneDrawsSince(int seed)
        {
            var replay = new RandomGenerator();
            replay.initStonesSeed(seed);
            return count(level.random.nextStoneRandom(int.MaxValue), () => replay.nextStoneRandom(int.MaxValue));
        }
    }

    static int count(int next, Func<int> draw) => Enumerable.Range(0, 1000).First(_ => draw() == next);
}
