using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game.controllers;
using pellatrove.game.data;
using pellatrove.game.events;
using pellatrove.game.hero;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.sound;
using pellatrove.ui.accrualsEffect;
using pellatrove.ui.field.interfaces;
using pellatrove.ui.field.quorlinImp;
using quorlin.display;
using vantex.events;
using vantex.geom;

namespace pellatrove.game.commands;

/// <summary>
/// Lets an uncovered poster rise from the board and fly to its goal, which counts it when it arrives. Where a character stands
/// beside the board, he catches it and throws it on.
/// </summary>
public class PosterFlyCommand : ICommand
{
    // In seconds, from the poster's rise.
    public const float SHOW_POSTER_TIME = 1;
    public const float FLY_TIME = 1;
    public const float TIME_HIDE_POSTER = 0.05f;
    public const float DELAY_HIDE_FLYING_POSTER = SHOW_POSTER_TIME + FLY_TIME - TIME_HIDE_POSTER;
    public const float DELAY_START_CATCH_ANIMATION = 0.5f;

    /// <summary>From the catch.</summary>
    public const float DELAY_START_THROW_ANIMATION = 0.95f;

    /// <summary>What is left of the picture's full size when it arrives.</summary>
    const float LAST_SCALE = 0.2f;

    [Injected] protected CellsLayer _cells;
    [Injected] protected EffectsLayer _effects;
    [Injected] protected IGameFieldUI _gameFieldUi;
    [Injected] protected LevelCompleteController _goals;
    [Injected] protected SoundManager _soundManager;
    [Injected] protected GameEvent _event;
    [Injected] protected IEventDispatcher _ed;

    protected DisplayObject? _posterEffect;

    LevelRequirement? goal => LevelCompleteController.findRequirementByType(_goals.requirements, RequirementTypes.POSTER);

    public virtual void execute()
    {
        var poster = (Poster)_event.data!;
        var layer = ApplicationLayers.getInstance().accrualEffectsLayer;
        var middle = PostersLayer.middleOf(poster);
        var place = layer.globalToLocal(_cells.localToGlobal(middle));
        var cell = layer.globalToLocal(_cells.localToGlobal(new Point(middle.x + CellsLayer.CELL_SIZE, middle.y))).x - place.x;

        var effect = _posterEffect = AccrualsEffect.getEffect(
            PostersLayer.isWide(poster) ? StoneAssets.POSTER_COLLECT_ROTATED : StoneAssets.POSTER_COLLECT);
        var (across, along) = PostersLayer.scaleOf(poster);
        (effect.scaleX, effect.scaleY) = PostersLayer.isWide(poster) ? (along, across) : (across, along);
        effect.scaleX *= cell / CellsLayer.CELL_SIZE;
        effect.scaleY *= cell / CellsLayer.CELL_SIZE;
        (effect.x, effect.y) = (place.x, place.y);
        layer.addChild(effect);

        if (goal != null) _effects.startFlight(goal);
        _soundManager.playSound(Sounds.SCALE_REQUIREMENTS);
        createTween(layer.globalToLocal(_gameFieldUi.getTargetPointForPoster()), LAST_SCALE);
    }

    public virtual void createTween(Point flyTo, float scale)
    {
        var isCaught = _gameFieldUi.currentMode == GameFieldUI.MODE_HERO;
        if (isCaught) Delayed.call0(DELAY_START_CATCH_ANIMATION, startCatchCallback);

        var flight = new TweenLiteVars().prop("x", flyTo.x).prop("y", flyTo.y).scale(scale).delay(SHOW_POSTER_TIME).ease(Linear.easeNone);
        TweenLite.to(_posterEffect!, FLY_TIME, flight.onComplete(isCaught ? playCollection : posterToPanelComplete));
        TweenLite.to(_posterEffect!, TIME_HIDE_POSTER,
            new TweenLiteVars().prop("alpha", 0).delay(DELAY_HIDE_FLYING_POSTER).ease(Linear.easeNone));
    }

    public virtual void posterToPanelComplete()
    {
        disposeEffect();
        if (goal != null) _effects.endFlight(goal);
    }

    public virtual void startCatchCallback() => _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, HeroState.COLLECT_POSTER));

    public virtual void playCollection()
    {
        disposeEffect();
        Delayed.call0(DELAY_START_THROW_ANIMATION, startThrowCallback);
        _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, HeroState.COLLECT_POSTER_FINISH));
        _soundManager.playSound(Sounds.SCALE_REQUIREMENTS);
    }

    public virtual void startThrowCallback() => _ed.dispatchEvent(new GameEvent(GameEvent.POSTER_FLY_TO_PANEL));

    public virtual void disposeEffect()
    {
        if (_posterEffect != null) AccrualsEffect.putEffect(_posterEffect);
        _posterEffect = null;
    }
}
