/*
 * Plays the boss's part without pictures. Explosions are reported to whoever listens for
 * BOSS_DAMAGE, throws and thinking do their work at once, and their callbacks come a frame later
 * through later. Marks, paws and turn signs do nothing, as they have no callback to answer.
 */
using System;
using System.Collections.Generic;
using pellatrove.game.data;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;

namespace pellatrove.game.headless;

/// <remarks>This part stands in for a boss or an opponent, who count explosions as they are seen.</remarks>
public partial class HeadlessViews : IBossView
{
    void tellBoss(List<Explosion> explosions)
    {
        if (!_ed.hasEventListener(GameEvent.BOSS_DAMAGE)) return;

        // An explosion is told before those it set off: if A holds B and C follows A, the order is
        // A, B, C.
        foreach (var explosion in explosions)
        {
            _ed.dispatchEvent(new GameEvent(GameEvent.BOSS_DAMAGE, explosion));
            tellBoss(explosion.explosions);
        }
    }

    public void throwAt(List<GameStone> stones, Action<GameStone> land, Action onComplete)
    {
        // Every stone lands within this call, so all have landed before onComplete runs.
        stones.ForEach(land);
        later(onComplete);
    }

    public void think(BossAIHintManager hints, Action onThought)
    {
        // The search is run here, so it has been made by the time onThought is called.
        hints.startAnalyzeCombinations();
        hints.unitTestAnalyzeCombinations();
        later(onThought);
    }

    public void drawChain(Combination chain, bool hurry, Action onComplete) => later(onComplete);

    public void mark(List<GameStone> stones)
    {
    }

    public void showPaw(GameStone stone, Direction direction)
    {
    }

    public void takePawAway()
    {
    }

    public void flyPoint(FlyFromFieldYoComboPointCommandData point)
    {
    }

    public void showTurn(ComplementData data, float time)
    {
    }
}
