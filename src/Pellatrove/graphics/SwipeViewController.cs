/*
 * Redraws the whole swipe display on every updateShowed call, so callers pass the full chain and
 * all bright stones rather than a change. It presses the start stone, replaces the lines, then
 * walks the active area to set scale and alpha. Scale runs per stone through _jumps, alpha for all
 * changed stones through one _animator; both are stopped before being replaced, and dispose stops
 * what still runs.
 */
using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics.layers;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.sound;
using quorlin.display;

namespace pellatrove.graphics;

/// <summary>Draws the chain of the player, and dims what can't take part.</summary>
public class SwipeViewController : ISwipeView
{
    /// <summary>The alpha of stones that can't take part.</summary>
    public const float HIDE_ALPHA = 0.3f;

    /// <summary>Seconds in which they fade.</summary>
    public const float DURATION_ALPHA = 0.15f;

    public const string SWIPE_LINE = "swipe_effect_swipe_line";

    const float CHOSEN = 1.2f;

    /// <summary>Under a finger the stones jump, because it hides them.</summary>
    const float JUMP = 1.2f;
    const float JUMP_UP = 0.1f, JUMP_DOWN = 0.08f;

    [Injected] protected GameField _field;
    [Injected] protected StoneLayer _stoneLayer;
    [Injected] protected CellsLayer _cellsLayer;
    [Injected] protected EffectsLayer _effectsLayer;

    protected readonly Sprite _lineContainer = new();

    /// <summary>The swipe stone that is shown pressed.</summary>
    protected StoneWrapper? _wrapper;

    /// <summary>The fade that runs.</summary>
    protected AlphaWrapperAnimator? _animator;

    /// <summary>
    /// Holds a wrapper's running jump until endJump or a newer resize removes it, so that two
    /// timelines don't pull at one scale.
    /// </summary>
    readonly Dictionary<StoneWrapper, TimelineLite> _jumps = [];

    /// <summary>
    /// Needs the injected layer. The container is added once and stays; clearLines empties it but
    /// leaves it in place.
    /// </summary>
    [AfterInjection]
    public virtual void initialise() => _stoneLayer.getDefaultLayer(LayersSortOrder.LAYER_FIELD_STONE_BOTTOM)!.addChild(_lineContainer);

    public virtual void updateShowed(GameStone? swipeStone, List<GameStone> list, List<GameStone> stones, bool tutorial = false)
    {
        updateSelect(swipeStone, tutorial);
        clearLines();
        // Must precede updateStones: the old fade would go on writing alpha, and its completion
        // calls removeTween, which would stop the new fade.
        removeTween();
        drawChain(swipeStone, list);
        // An empty chain puts the effect on the start stone; with neither a chain nor a start
        // stone there is none.
        if (!tutorial && (list.Count > 0 ? list[^1] : swipeStone) is { } last) showSwipeSelectEffect(last);
        updateStones(swipeStone, [.. list], [.. stones], tutorial);
    }

    // The chain

    /// <summary>Shows the swipe stone pressed, and the last one no more.</summary>
    public virtual void updateSelect(GameStone? swipeStone, bool tutorial)
    {
        var wrapper = _stoneLayer.getStoneWrapper(swipeStone);
        if (_wrapper != wrapper) _wrapper?.setCapture(false);
        _wrapper = wrapper;
        _wrapper?.setCapture(true);
    }

    void drawChain(GameStone? swipeStone, List<GameStone> list)
    {
        if (swipeStone == null) return;

        var from = swipeStone;
        foreach (var stone in list)
        {
            drawLine(from, stone);
            from = stone;
        }
    }

    public virtual void drawLine(GameStone stone1, GameStone stone2)
    {
        // A stone without a picture costs the lines on both its sides, but drawChain still goes on
        // from it to the next.
        if (_stoneLayer.getStoneWrapper(stone1) is not { } from || _stoneLayer.getStoneWrapper(stone2) is not { } to) return;

        var line = EffectsPool.getFromPool(SWIPE_LINE, loop: true);
        line.touchable = false;
        line.rotation = Utils.getAngle(new(from.x, from.y), new(to.x, to.y));
        (line.x, line.y) = ((from.x + to.x) / 2, (from.y + to.y) / 2);
        _lineContainer.addChild(line);
        Repository.getInstance().soundManager.playSound(Sounds.L_SWIPE_CONNECT);
    }

    public virtual void clearLines() => _lineContainer.removeChildren(dispose: true);

    public virtual void showSwipeSelectEffect(GameStone stone)
    {
        var effect = EffectsPool.getFromPool(StoneAssets.SWIPE_SELECTION_EFFECT);
        var point = _cellsLayer.getPoint(stone.posX, stone.posY);
        (effect.x, effect.y) = (point.x, point.y);
        // The division runs first and scaleX takes its result: a scaleY of 1 gives 0.5 for both.
        if (!isMobile) effect.scaleX = effect.scaleY /= 2;
        _effectsLayer.stoneEffects.addChild(effect);
    }

    // The stones

    void updateStones(GameStone? swipeStone, HashSet<GameStone> chosen, HashSet<GameStone> bright, bool tutorial)
    {
        List<AlphaWrapper> fades = [];
        var area = _field.activeArea;
        // The bounds are exclusive: posX 2 and boundsX 5 visit columns 2, 3 and 4.
        for (var x = area.posX; x < area.boundsX; x++)
            for (var y = area.posY; y < area.boundsY; y++)
            {
                if (_field.getStone(x, y) is not { } stone || _stoneLayer.getStoneWrapper(stone) is not { } wrapper) continue;

                var isChosen = chosen.Contains(stone);
                resize(wrapper, isChosen ? CHOSEN : 1, isChosen || stone == swipeStone, tutorial);
                var alpha = bright.Contains(stone) ? 1 : HIDE_ALPHA;
                // Compared with the alpha of this moment, so a stone caught mid-fade at 0.6 is
                // taken up again, and one that is right already is left out.
                if (wrapper.alpha != alpha) fades.Add(new AlphaWrapper(wrapper, alpha));
            }
        fade(fades);
    }

    void resize(StoneWrapper wrapper, float scale, bool isTouched, bool tutorial)
    {
        // A running jump counts even when the scale matches, as it may be passing through that
        // value on its way elsewhere. Outside a tutorial, touched stones jump anew at each redraw.
        if (!isTouched && wrapper.scaleX == scale && !_jumps.ContainsKey(wrapper)) return;

        if (_jumps.Remove(wrapper, out var former)) former.kill();
        if (tutorial)
        {
            wrapper.scaleX = wrapper.scaleY = scale;
            return;
        }
        var jump = _jumps[wrapper] = new TimelineLite();
        // A chosen stone on mobile grows to 1.2 * 1.2 = 1.44 in 0.1 seconds, then settles at 1.2
        // in 0.08. A start stone outside the list goes to 1.2 and back to 1.
        if (isMobile && isTouched) jump.append(sizeTo(wrapper, scale * JUMP, JUMP_UP));
        jump.append(sizeTo(wrapper, scale, JUMP_DOWN));
        jump.onCompleteWParams(endJump, wrapper);
        jump.play();
    }

    void endJump(StoneWrapper wrapper) => _jumps.Remove(wrapper);

    static TweenLite sizeTo(StoneWrapper wrapper, float scale, float seconds) =>
        TweenLite.to(wrapper, seconds, new TweenLiteVars().scale(scale).ease(Linear.easeNone));

    void fade(List<AlphaWrapper> fades)
    {
        if (fades.Count == 0) return;

        _animator = new AlphaWrapperAnimator(fades);
        TweenLite.to(_animator, DURATION_ALPHA,
            new TweenLiteVars().prop(nameof(_animator.progress), 1).ease(Linear.easeNone).onComplete(removeTween));
    }

    /// <summary>Stops the fade where it is.</summary>
    public virtual void removeTween()
    {
        TweenLite.killTweensOf(_animator);
        _animator = null;
    }

    [BeforeTeardown]
    public virtual void dispose()
    {
        removeTween();
        // Stones keep the scale they have at this moment, as they keep their alpha when the fade
        // stops.
        foreach (var jump in _jumps.Values) jump.kill();
        _jumps.Clear();
        clearLines();
    }

    static bool isMobile => Repository.getInstance().isMobile;
}
