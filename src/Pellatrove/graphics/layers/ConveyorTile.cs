using System.Globalization;
using pellatrove.game;
using quorlin.display;
using Utils = pellatrove.game.Utils;

namespace pellatrove.graphics.layers;

/// <summary>A piece of a belt, the size of a cell, with lamps at its sides.</summary>
public class ConveyorTile : Sprite
{
    public const string CONVEYOR_LIGHT = "conveyor_light";

    /// <summary>The bones of the lamps have numbers.</summary>
    public const int LAMPS_START = 1;
    public const int LAMPS_COUNT = 8;

    /// <summary>Seconds from lamp to lamp.</summary>
    public const float LAMPS_DELAY = 0.03f;

    protected readonly EffectAnimation _item;
    protected readonly List<EffectAnimation> _lamps = [];

    /// <summary>Corners have more lamps on one side; these go on one after the other.</summary>
    readonly bool _isCorner;

    public ConveyorTile(string effectName, bool isCorner)
    {
        _isCorner = isCorner;
        _item = EffectsPool.getFromPool(effectName, loop: true);
        _item.stop();
        addChild(_item);
        addLamps();
    }

    /// <summary>In seconds.</summary>
    public virtual float totalTime => _item.totalTime;

    public virtual void play(bool lamps)
    {
        _item.play();
        if (lamps) animateLamps();
    }

    /// <summary>Tiles whose pictures have no room for them do without.</summary>
    public virtual void addLamps()
    {
        for (var i = LAMPS_START; i <= LAMPS_COUNT; i++)
        {
            var bone = i.ToString(CultureInfo.InvariantCulture);
            if (_item.armature is not rigwell.fast.FastArmature { isMesh: false } open || open.getBone(bone) == null) continue;

            var lamp = EffectsPool.getFromPool(CONVEYOR_LIGHT, loop: true);
            lamp.stop();
            Utils.replaceFastSlotDisplayObject(open, bone, lamp);
            _lamps.Add(lamp);
        }
    }

    public virtual void removeLamps()
    {
        for (var i = LAMPS_START; i <= LAMPS_COUNT; i++)
            Utils.replaceFastSlotDisplayObject(_item.armature, i.ToString(CultureInfo.InvariantCulture), null);
        _lamps.ForEach(static lamp => lamp.clean());
        _lamps.Clear();
    }

    /// <summary>Light runs along the belt: at a corner from lamp to lamp, else in pairs.</summary>
    public virtual void animateLamps()
    {
        for (var i = 0; i < _lamps.Count; i++) Delayed.call0((_isCorner ? i : i / 2) * LAMPS_DELAY, _lamps[i].play);
    }

    public override void dispose()
    {
        if (mDisposed) return;

        _lamps.ForEach(static lamp => Delayed.killCallsTo(lamp.play));
        removeLamps();
        base.dispose();
    }
}
