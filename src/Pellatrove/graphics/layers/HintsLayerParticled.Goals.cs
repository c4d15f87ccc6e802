using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.ui.field.interfaces;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <remarks>This part lets all that the goals still want beat, on the board and in the panel.</remarks>
public partial class HintsLayerParticled
{
    const float BEAT = 1.2f, BEAT_OF_POSTERS = 1.07f;

    /// <summary>Places in the panel.</summary>
    const int PANEL_ITEMS = 6;

    /// <summary>So little is left that the player could do with a word.</summary>
    const int FEW_LEFT = 6;
    const double MOST_DONE = 0.9;

    static readonly Dictionary<string, StoneEffect[]> BONUSES = new()
    {
        [RequirementSubtype.BOMB] = [StoneEffect.BOMB],
        [RequirementSubtype.CLIMB] = [StoneEffect.CLIMB],
        [RequirementSubtype.DIAGONAL] = [StoneEffect.DIAGONAL],
        [RequirementSubtype.ENERGY] = [StoneEffect.ENERGY],
        [RequirementSubtype.ICE_CREAM] = [StoneEffect.ICE_CREAM],
        [RequirementSubtype.KEY] = [StoneEffect.KEY],
        [RequirementSubtype.LINE] = [StoneEffect.HORIZONTAL, StoneEffect.VERTICAL],
        [RequirementSubtype.SQUARE] = [StoneEffect.SQUARE],
        [RequirementSubtype.SUPER] = [StoneEffect.SUPER],
        [RequirementSubtype.SWIPE] = [StoneEffect.SWIPE],
    };

    [Injected] protected LevelCounter _counter;
    [Injected] protected LevelCompleteController _lCController;
    [Injected] protected IceLayer _iceLayer;
    [Injected] protected InkLayer _inkLayer;
    [Injected] protected PuddleLayer _puddleLayer;
    [Injected] protected PosterController _postersController;
    [Injected] protected PostersLayer _postersLayer;
    [Injected] protected IGameFieldUI _gameFieldUI;

    /// <summary>What beats, with the scale that it had before.</summary>
    protected readonly Dictionary<DisplayObject, float> _hintTweens = [];

    /// <summary>Whether the goals are almost reached.</summary>
    public virtual bool isLastRequirements()
    {
        var goals = _lCController.simpleRequirements();
        var wanted = goals.Sum(static goal => goal.getCount());
        var done = goals.Sum(goal => _lCController.getCount(goal, _counter));
        return done != wanted && (wanted - done < FEW_LEFT || (double)done / wanted >= MOST_DONE);
    }

    public virtual void showRequirementHint()
    {
        foreach (var goal in _lCController.requirements)
            if (_lCController.getCount(goal, _counter) < goal.getCount())
                foreach (var view in viewsFor(goal))
                    addHintDisplayObject(view, goal.getType() == RequirementTypes.POSTER ? BEAT_OF_POSTERS : BEAT);

        for (var i = 0; i < PANEL_ITEMS; i++)
            if (_gameFieldUI.requirements.getRequirementItem(i) is { } item && !_lCController.isRequirementComplete(item.requirement)
                && item is DisplayObject view) addHintDisplayObject(view);
    }

    IEnumerable<DisplayObject> viewsFor(LevelRequirement goal) => goal.getType() switch
    {
        RequirementTypes.ICE => coversOf(StoneSelector.ICE, _iceLayer),
        RequirementTypes.INK_ELEMENT => coversOf(StoneSelector.INK, _inkLayer),
        RequirementTypes.PUDDLE => coversOf(StoneSelector.PUDDLE, _puddleLayer),
        RequirementTypes.POSTER => _postersController.allPosters.Where(static poster => poster.health > 0 && poster.hasOpenedCell())
            .Select(poster => _postersLayer.getView(poster.cellTopLeft.posX, poster.cellTopLeft.posY)).OfType<DisplayObject>(),
        _ => conditionsOf(goal).SelectMany(select).Select(_stoneLayer.getStoneWrapper).OfType<DisplayObject>(),
    };

    IEnumerable<DisplayObject> coversOf(IStoneSelector condition, BottomLayerBase layer) =>
        select(condition).Select(stone => layer.getView(stone.posX, stone.posY)).OfType<DisplayObject>();

    List<GameStone> select(IStoneSelector condition) => _field.selectStones(condition, SelectType.ACTIVE_FIELD);

    static IEnumerable<IStoneSelector> conditionsOf(LevelRequirement goal) => goal.getType() switch
    {
        RequirementTypes.BLOCKER => goal.getSubType() switch
        {
            RequirementTypes.AMBER => [StoneSelector.AMBER],
            RequirementTypes.NET => [StoneSelector.NET],
            RequirementTypes.SAND => [StoneSelector.SAND],
            _ => [],
        },
        RequirementTypes.BONUS => BONUSES.GetValueOrDefault(goal.getSubType() ?? "", []).Select(static effect => new BY_STONE_EFFECT(effect)),
        RequirementTypes.FISH => [StoneSelector.FISH],
        RequirementTypes.FLOWER => [StoneSelector.FLOWER_STONES],
        RequirementTypes.KEY => [StoneSelector.KEY_STONES],
        RequirementTypes.MARK => [StoneSelector.MARK],
        RequirementTypes.MILK => [StoneSelector.MILK],
        RequirementTypes.MOTION_BY_TYPE => [StoneSelector.ENERGY_STONES],
        RequirementTypes.WATER => [StoneSelector.WATER],
        RequirementTypes.RUNE or RequirementTypes.STONE => ofKind(StoneType.getStoneType(goal.getStone())),
        _ => [],
    };

    static IStoneSelector[] ofKind(StoneType kind) => kind == StoneType.EMPTY ? []
        : kind == StoneType.MOTION ? [StoneSelector.ENERGY_STONES]
        : [new BY_STONE_TYPE(kind, mark: false, level: -1)];

    /// <summary>Lets something beat twice.</summary>
    /// <param name="scale">How large it gets.</param>
    public virtual void addHintDisplayObject(DisplayObject displayObject, float scale = BEAT)
    {
        restore(displayObject);
        var rest = _hintTweens[displayObject] = displayObject.scaleX;
        TweenLite.to(displayObject, DURATION, new TweenMaxVars().repeat(3).yoyo(true)
            .scale(rest * scale).ease(Linear.easeNone).onCompleteWParams(clearHintTween, displayObject));
    }

    public virtual void clearHintTween(DisplayObject @object) => _hintTweens.Remove(@object);

    void clearRequirementHint()
    {
        foreach (var view in _hintTweens.Keys.ToList()) restore(view);
    }

    void restore(DisplayObject view)
    {
        if (!_hintTweens.Remove(view, out var scale)) return;

        TweenLite.killTweensOf(view);
        view.scaleX = view.scaleY = scale;
    }
}
