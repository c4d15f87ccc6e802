using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.ui.accrualsEffect;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using quorlin.textures;
using vantex.geom;
using Event = vantex.events.Event;

namespace pellatrove.graphics.layers;

/// <remarks>This part flies stars and what goals want between the panels and the board.</remarks>
public partial class EffectsLayer
{
    /// <summary>Pixels a second, and the limits of a flight, in seconds. All count at speed 1.</summary>
    public const double TWEEN_SPEED = 250;
    public const double MIN_TWEEN_TIME = 1;
    public const double MAX_TWEEN_TIME = 1.6;

    /// <summary>The size of a friend's picture on its way, and how far above its cell a travelling stone starts.</summary>
    const float FRIEND_SIZE = 52, MOTION_LIFT = 30;

    [Injected] protected IGameFieldUI _ui;
    [Injected] protected BossFightController _bossFight;

    /// <summary>The flights that are under way.</summary>
    protected readonly List<BezierAnimator> _currentAnimations = [];

    /// <summary>Goals whose counters wait for what flies to them, with the number of these flights.</summary>
    protected readonly Dictionary<LevelRequirement, int> _frozenRequirements = [];

    /// <summary>What waits until all goals have got what flies to them.</summary>
    protected readonly List<Action> _afterFlights = [];

    /// <summary>The level is over: what was about to fly stays where it is.</summary>
    protected bool _isOver;

    static DisplayObjectContainer overPanels => ApplicationLayers.getInstance().accrualEffectsLayer;

    public virtual TweenLite showStarFromPanel(GameStone stone, double speed, Action? callback) =>
        createStarTween(_ui.movesPanel.getStarTargetPoint(), pointOf(stone), speed, callback, immidiately: false);

    /// <summary>Flies what a goal counts to its counter, in games that show it.</summary>
    public virtual void showEffectToPanel(FlyToPanelData data) { }

    /// <summary>Flies something in a bow: a star over all panels, unless told otherwise.</summary>
    /// <param name="startPoint">On the screen, as the target.</param>
    /// <param name="autoRotate">Whether it turns with its way.</param>
    /// <param name="immidiately">Otherwise it is seen from the moment at which the tween starts.</param>
    /// <param name="duration">In seconds; 0 to choose it by the distance.</param>
    public virtual TweenLite createStarTween(Point startPoint, Point targetPoint, double speed, Action? callback,
        DisplayObjectContainer? parent = null, DisplayObject? effect = null, bool autoRotate = false, float scale = 1,
        float alpha = 1, bool immidiately = true, double duration = 0)
    {
        effect ??= AccrualsEffect.getEffect(AccrualsEffect.STAR_EFFECT);
        parent ??= overPanels;
        var (start, target) = (parent.globalToLocal(startPoint), parent.globalToLocal(targetPoint));
        var flight = new BezierAnimator(effect, [start, getCeterPoint(effect, start, target), target]);
        flight.alignRotation(autoRotate);
        if (duration == 0) duration = getDuration(flight.totalLength, speed);
        var tween = new TweenLiteVars().prop("progress", 1).scale(scale).ease(Sine.easeIn)
            .onComplete(() => completeStarTween(flight, callback));
        if (alpha < 1) tween.prop("alpha", alpha);
        if (immidiately) onStartStarTween(parent, effect, start);
        else tween.onStart(() => onStartStarTween(parent, effect, start));
        _currentAnimations.Add(flight);
        return TweenLite.to(flight, (float)duration, tween);
    }

    static void onStartStarTween(DisplayObjectContainer parent, DisplayObject effect, Point start)
    {
        (effect.x, effect.y) = (start.x, start.y);
        parent.addChild(effect);
    }

    /// <summary>Flies what a move has earned in a fight to the panel that counts it.</summary>
    public virtual void createComboPointTween(Point startPoint, Point targetPoint, Action? callback)
    {
        var balls = AccrualsEffect.getEffect(AccrualsEffect.COMBO_BALLS_EFFECT);
        balls.scaleX = balls.scaleY = 0.7f;
        createStarTween(startPoint, targetPoint, 1, callback, effect: balls, autoRotate: true);
    }

    /// <summary>The point that bends the way, each time a little differently.</summary>
    public virtual Point getCeterPoint(DisplayObject effect, Point startPoint, Point targetPoint) =>
        BezierAnimator.bend(startPoint, targetPoint, 0.25f * Utils.randRange(0.7f, 1.2f));

    public virtual double getDuration(double distance, double speed) =>
        Math.Clamp(distance / TWEEN_SPEED, MIN_TWEEN_TIME, MAX_TWEEN_TIME) / speed;

    // What flies for a goal

    public virtual double getScaleForRequirements(LevelRequirement requirement) =>
        requirement.getType() == RequirementTypes.MOTION_BY_TYPE || isMotion(requirement) ? 0.5 : 1;

    /// <summary>Where it starts, on the screen.</summary>
    public virtual Point getPointForRequirements(FlyToPanelData data)
    {
        var point = pointOf(data.bonus ?? data.getStone()!);
        if (isMotion(data.requirement!)) point.y -= MOTION_LIFT;
        return point;
    }

    /// <summary>Where it ends, on the screen; none when the goal isn't shown.</summary>
    public virtual Point? getPointForRequirement(LevelRequirement requirement) => _ui.requirements.getPointForRequirement(requirement);

    /// <param name="direction">Where it flies. Only some games care.</param>
    public virtual DisplayObject getFlyForRequirements(FlyToPanelData data, Direction? direction) =>
        data.requirement!.getType() == RequirementTypes.MILK && data.getStone()?.friend is { } friend
            ? createFriend(friend)
            : AccrualsEffect.getEffect(getFlyName(data) ?? AccrualsEffect.STAR_EFFECT);

    static string? getFlyName(FlyToPanelData data)
    {
        var (goal, stone) = (data.requirement!, data.getStone()!);
        return goal.getType() switch
        {
            RequirementTypes.BLOCKER => goal.getSubType() switch
            {
                RequirementSubtype.AMBER => AccrualsEffect.AMBER_EFFECT + 2,
                RequirementSubtype.NET => AccrualsEffect.NET_EFFECT + 1,
                RequirementSubtype.SAND => AccrualsEffect.SAND_EFFECT + 1,
                _ => null,
            },
            RequirementTypes.BONUS => getBonusName(data),
            RequirementTypes.FISH => AccrualsEffect.FISH_EFFECT,
            RequirementTypes.FLOWER => $"{data.getFlowerType()?.name}_color_{stone.stoneType.name}",
            RequirementTypes.ICE => AccrualsEffect.ICE_EFFECT_COUNT[1],
            RequirementTypes.INK_ELEMENT => AccrualsEffect.INK_ELEMENT_EFFECT + 2,
            RequirementTypes.MARK => AccrualsEffect.MARK_EFFECT,
            RequirementTypes.MOTION_BY_TYPE => goal.getSubType(),
            RequirementTypes.PUDDLE => ConcreteEffect.PUDDLE.name,
            RequirementTypes.RUNE or RequirementTypes.STONE => isMotion(goal) ? stone.effect.name : goal.getStone(),
            RequirementTypes.WATER => StoneType.WATER.name,
            _ => null,
        };
    }

    static string? getBonusName(FlyToPanelData data)
    {
        var stone = data.getStone()!;
        switch (data.requirement!.getSubType())
        {
            case RequirementSubtype.CLIMB: return stone.stoneType.name + AccrualsEffect.CLIMB_FLY_EFFECT;
            case RequirementSubtype.ICE_CREAM: return StoneType.ICE_CREAM.name;
            case RequirementSubtype.SUPER: return StoneType.SUPER.name;
            case RequirementSubtype.SWIPE: return StoneType.SWIPE.name;
            case RequirementSubtype.BOMB or RequirementSubtype.DIAGONAL or RequirementSubtype.ENERGY or RequirementSubtype.KEY
                or RequirementSubtype.LINE or RequirementSubtype.SQUARE:
                return $"{stone.stoneType.name}_{(stone.effect == StoneEffect.NONE ? data.requirementType : stone.effect.name)}";
            default: return null;
        }
    }

    static Image createFriend(QuorlinTexture photo)
    {
        var image = new Image(photo) { width = FRIEND_SIZE, height = FRIEND_SIZE };
        image.alignPivot("center", "center");
        return image;
    }

    // Counters

    /// <summary>Shows what has no flight, too. Goals to which something still flies follow when it has arrived.</summary>
    public virtual void onPlayerMoveEnd(Event @event) => _ui.requirements.updateCounters();

    /// <summary>Something takes off for a goal, whose counter now counts what arrives.</summary>
    public void startFlight(LevelRequirement goal)
    {
        _frozenRequirements[goal] = _frozenRequirements.GetValueOrDefault(goal) + 1;
        if (_bossFight.isBossLevel) _ui.bossPanel.freezeCounter(goal);
        else _ui.requirements.freezeCounter(goal);
    }

    /// <summary>It has arrived. After the last one the counter shows all that the goal has got.</summary>
    public void endFlight(LevelRequirement goal)
    {
        if (_bossFight.isBossLevel) _ui.bossPanel.decreaseCounter(goal);
        else _ui.requirements.decreaseCounter(goal);
        if (--_frozenRequirements[goal] > 0) return;

        _frozenRequirements.Remove(goal);
        if (_bossFight.isBossLevel) _ui.bossPanel.unfreezeCounter(goal);
        else _ui.requirements.unfreezeCounter(goal);
        if (_frozenRequirements.Count > 0) return;

        // In the middle of a move the board is ahead of what is seen.
        if (_field.active || _afterFlights.Count > 0) _ui.requirements.updateCounters();
        foreach (var callback in _afterFlights) callback();
        _afterFlights.Clear();
    }

    /// <summary>Calls back when the goals have got everything: now, if nothing flies to them.</summary>
    public virtual void afterFlights(Action callback)
    {
        if (_frozenRequirements.Count > 0) _afterFlights.Add(callback);
        else callback();
    }

    public virtual void updateCounters() => _ui.updateCounters();

    void completeStarTween(BezierAnimator flight, Action? callback)
    {
        _currentAnimations.Remove(flight);
        AccrualsEffect.putEffect(flight.displayObject);
        callback?.Invoke();
    }

    [BeforeTeardown]
    public virtual void preDestroy()
    {
        _isOver = true;
        _afterFlights.Clear();
        foreach (var flight in _currentAnimations)
        {
            Delayed.killTweensOf(flight);
            AccrualsEffect.putEffect(flight.displayObject);
        }
        _currentAnimations.Clear();
        while (overPanels.numChildren > 0) AccrualsEffect.putEffect(overPanels.getChildAt(0));
    }

    Point pointOf(GameStone stone) => _grid.localToGlobal(_stoneLayer.getPoint(stone));

    static bool isMotion(LevelRequirement requirement) =>
        requirement.getType() == RequirementTypes.STONE && requirement.getStone() == StoneType.MOTION.name;
}
