using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.sound;
using quorlin.display;
using quorlin.events;
using Delayed = pellatrove.game.Delayed;

namespace pollywink.graphics;

/// <summary>
/// At the beginning of a level its free stones fall into the board, unless the rules let them fall anyway. A player who can't
/// wait touches it.
/// </summary>
public class StoneEntrance
{
    // In seconds: each higher row begins a little later, and each column to the right.
    const float DELAY = 0.12f, ROW_DELAY = 0.045f, COLUMN_DELAY = 0.012f;

    readonly List<Drop> _drops = [];
    Action? _afterwards;

    /// <param name="level">That of a level whose board is shown.</param>
    public StoneEntrance(IInjector level)
    {
        if (level.Get<GameField>().fallingStart) return;

        var (stones, table) = (level.Get<StoneLayer>(), level.Get<FieldTable>());
        for (var x = 0; x < table.width; x++)
            for (var y = 0; y < table.height; y++)
                if (stones.getWrapperFast(x, y) is { stone: { stoneType.regular: true } stone } wrapper && stone.getBlockersLevel() == 0)
                    _drops.Add(new Drop(wrapper, table.height, DELAY + (table.height - 1 - y) * ROW_DELAY + x * COLUMN_DELAY));
        if (_drops.Count == 0) return;

        Delayed.call0(DELAY + table.height * ROW_DELAY + table.width * COLUMN_DELAY + Drop.SECONDS, finish);
        Stage.globalStage?.addEventListener(TouchEvent.TOUCH, onTouch);
    }

    /// <summary>Calls back when all stones are there: now, if they are.</summary>
    public void afterwards(Action callback)
    {
        if (_drops.Count > 0) _afterwards = callback;
        else callback();
    }

    /// <summary>The level is left.</summary>
    public void stop()
    {
        _afterwards = null;
        finish();
    }

    void onTouch(Event @event)
    {
        if (((TouchEvent)@event).touches is [{ phase: not TouchPhase.HOVER }, ..]) finish();
    }

    void finish()
    {
        if (_drops.Count == 0) return;

        Delayed.killCallsTo(finish);
        Stage.globalStage?.removeEventListener(TouchEvent.TOUCH, onTouch);
        _drops.ForEach(static drop => drop.finish());
        _drops.Clear();
        _afterwards?.Invoke();
    }

    /// <summary>The fall of one stone, and its soft landing.</summary>
    sealed class Drop
    {
        public const float SECONDS = 0.6f;

        /// <summary>The share of the time after which it touches the ground.</summary>
        const float FALL = 0.7f;

        readonly StoneWrapper _wrapper;
        readonly float _x, _y, _height;
        readonly TweenLite _tween;
        float _progress;

        public Drop(StoneWrapper wrapper, int cells, float delay)
        {
            (_wrapper, _x, _y, _height) = (wrapper, wrapper.x, wrapper.y, cells * CellsLayer.CELL_SIZE);
            progress = 0;
            _tween = TweenLite.to(this, SECONDS, new TweenLiteVars().prop(nameof(progress), 1).ease(Linear.easeNone).delay(delay));
        }

        public float progress
        {
            get => _progress;
            set
            {
                if (_progress < FALL && value >= FALL) Repository.getInstance().soundManager.playSound(Sounds.STONE_FALL);
                _progress = value;
                var fallen = MathF.Min(value / FALL, 1);
                (_wrapper.x, _wrapper.y) = (_x, _y - _height * (1 - fallen * fallen));
                if (value > FALL) FallAnimator.squeeze(_wrapper, 0, 1, (value - FALL) / (1 - FALL));
            }
        }

        public void finish()
        {
            _tween.kill();
            (_wrapper.x, _wrapper.y, _wrapper.scaleX, _wrapper.scaleY) = (_x, _y, 1, 1);
        }
    }
}
