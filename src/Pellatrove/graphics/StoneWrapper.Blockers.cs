using pellatrove.graphics.gfx;

namespace pellatrove.graphics;

/// <remarks>This part is about what covers the stone. Coverings go by the keys of <see cref="StoneBlockerGfx"/>.</remarks>
public partial class StoneWrapper
{
    public virtual Dictionary<string, StoneBlockerGfx> getBlockers() => _blockers;

    /// <summary>The level that is known of a covering, 0 without one. What is seen follows it step by step.</summary>
    public virtual int getBlockerLevel(string key) => _blockers.TryGetValue(key, out var blocker) ? blocker.blockerLevel : 0;

    public virtual void setBlockerLevel(string key, int value)
    {
        if (_blockers.TryGetValue(key, out var blocker)) blocker.blockerLevel = value;
    }

    public virtual int blockersLevel() => _blockers.Values.Sum(blocker => blocker.blockerLevel);

    public virtual void blockersRemoved()
    {
    }

    public void updateSandBlocker() => showBlocker(StoneBlockerGfx.STONE_BLOCKER_SAND, _stone!.sandLevel);
    public void updateNetBlocker() => showBlocker(StoneBlockerGfx.STONE_BLOCKER_NET, _stone!.netLevel);
    public void updateAmberBlocker() => showBlocker(StoneBlockerGfx.STONE_BLOCKER_AMBER, _stone!.amberLevel);
    public void updateInkBlocker() => showBlocker(StoneBlockerGfx.STONE_BLOCKER_INK, _stone!.inkElementLevel);

    void showBlocker(string key, int level)
    {
        updateBlocker(key, level);
        setBlockerLevel(key, level);
    }

    /// <summary>Covers the stone, or takes one level off what covers it.</summary>
    /// <param name="level">That of the board. More than one level below what is seen, it is reached in several calls.</param>
    public virtual void updateBlocker(string key, int level)
    {
        var stone = _stone!;
        if (!_blockers.TryGetValue(key, out var blocker))
        {
            if (level > 0) cover(key);
            return;
        }
        blocker.dectementLevel();
        if (stone.destroyBlockers || level < 1 && blocker.isDestroyed())
        {
            _layer.removeBlocker(stone, blocker.layer);
            _blockers.Remove(key);
        }
        else
        {
            blocker.update(stone);
        }
    }

    void cover(string key)
    {
        var blocker = StoneBlockerGfx.getClasses()[key]();
        blocker.update(_stone!);
        (blocker.x, blocker.y, blocker.visible) = (x, y, true);
        _blockers[key] = blocker;
        _layer.addBlocker(_stone!, blocker.layer, blocker);
    }

    /// <summary>Shows one hit on a covering.</summary>
    public virtual void blockerExplode(string key)
    {
        if (_stone == null) return;
        if (getBlockerLevel(key) is > 0 and var level)
        {
            setBlockerLevel(key, level - 1);
            updateBlocker(key, level - 1);
        }
        updateGfxVisible();
    }

    /// <summary>Lets a covering come into being.</summary>
    public virtual void playCreateAnimation(string type)
    {
        if (_stone == null) return;
        updateSandBlocker();
        if (_blockers.TryGetValue(type, out var blocker)) blocker.playCreateAnimation(_stone);
    }

    public virtual void playBlockersActiveAnimation(string key)
    {
        if (_blockers.TryGetValue(key, out var blocker)) blocker.playActiveAnimation();
    }

    public virtual void setBlockersVisible(bool isVisible)
    {
        foreach (var blocker in _blockers.Values) blocker.visible = isVisible;
    }

    /// <summary>Shows or hides the stone with its coverings.</summary>
    public virtual void setVisibleEx(bool isVisible)
    {
        if (visible == isVisible) return;
        visible = isVisible;
        setBlockersVisible(isVisible);
    }
}
