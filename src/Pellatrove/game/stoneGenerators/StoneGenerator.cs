using System.Collections.Generic;
using pellatrove.domain;

namespace pellatrove.game.stoneGenerators;

/// <summary>Makes new stones by the drop rules of the level.</summary>
[NotBuiltYet]
public partial class StoneGenerator : IStoneGenerator
{
    public virtual EaseData? ease => null;

    public virtual void dispose()
    {
    }

    public virtual void reset()
    {
    }

    public virtual void initialize(int seed)
    {
    }

    public virtual void setBalance()
    {
    }

    public virtual void startBonusState()
    {
    }

    public virtual void makeEasier(List<EaseData>? eases, int loseStreak, bool allowSimplification, int indexByBoosters)
    {
    }

    public virtual int getIndexByBooster(List<EaseData>? eases) => 0;

    public virtual bool needCreateUnique() => false;

    public virtual void increaseAvailableCounters(GameStone stone)
    {
    }

    public virtual void decreaseAvailableCounters(GameStone stone)
    {
    }

    public virtual void updateCollectPeriod(GameStone stone)
    {
    }

    public virtual bool checkRuneIsPending(int posX, int posY) => false;
}
