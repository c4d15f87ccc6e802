using System;
using System.Collections.Generic;

namespace pellatrove.game;

/// <summary>How many stones of each kind, effect, level and mark lie on the board.</summary>
public class StoneCounter
{
    readonly Dictionary<(StoneType kind, StoneEffect effect, int level, bool mark), int> _stoneNum = [];

    /// <summary>Counts the whole board anew.</summary>
    public virtual void update() => throw new NotImplementedException();

    public virtual int stoneNumById(StoneType stoneType, StoneEffect? stoneEffect, int level, bool isMark) =>
        _stoneNum.GetValueOrDefault(getKey(stoneType, stoneEffect, level, isMark));

    /// <summary>Stones with the same key are counted together: a red super stone is one with a super stone.</summary>
    public virtual (StoneType kind, StoneEffect effect, int level, bool mark) getKey(
        StoneType stoneType, StoneEffect? stoneEffect, int level, bool isMark) => throw new NotImplementedException();

    public virtual void increaseStoneCounter(GameStone stone) => throw new NotImplementedException();

    public virtual void decreaseStoneCounter(GameStone stone) => throw new NotImplementedException();
}
