using corvant;
using corvant.data;
using injection;
using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.state;
using pellatrove.tutorial.blockerData;
using pellatrove.tutorial.drowers;
using pellatrove.ui.constructor;
using pellatrove.ui.field.interfaces;
using pellatrove.ui.menu;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>
/// Draws a lesson: the dimmed screen with its holes, and above it whoever speaks, arrows, a pointing hand, and the button that
/// ends the lesson.
/// </summary>
public class TutorialView : Sprite, ITutorialView
{
    const float FADING = 0.5f;

    [Injected] protected ITutorialManager _tutorialManager;
    [Injected] protected IInjector _injector;

    protected readonly TutorialViewBlocker _viewBlocker = new();
    protected readonly Sprite _arrowContainer = new() { touchable = false };
    protected readonly Sprite _skipParent = new();
    protected readonly List<TutorialArrow> _arrows = [];
    protected readonly HelpersHand _helpersHand;
    protected TutorialMessage _dialog;
    protected ITutorialSkipBtn? _skipBtn;

    /// <summary>The last swipe that was shown.</summary>
    protected SwipeAutoAnimation? _animator;

    /// <summary>What dims the screen now.</summary>
    protected DrowerBase? _save;

    protected bool _isTutorial;

    public TutorialView() => _helpersHand = new HelpersHand(this);

    public virtual bool isTutorial { set => _isTutorial = value; }

    GameState? state => _tutorialManager.stateManager.currentState;

    /// <summary>The board, if a lesson is given there.</summary>
    CellsLayer? grid => (state as TutorialLevelState)?.getCellsLayer();

    [AfterInjection]
    public virtual void postConstruct()
    {
        _dialog = (TutorialMessage)_injector.Get<ITutorialMessage>();
        _dialog.viewBlocker = _viewBlocker;
        foreach (var part in new DisplayObject[] { _viewBlocker, _dialog, _arrowContainer, _skipParent }) addChild(part);
        updateTutorialParent(top: false);
    }

    public virtual void updateTutorialParent(bool top)
    {
        var layers = ApplicationLayers.getInstance();
        (top ? layers.tutorialLayerTop : layers.tutorialLayer).addChild(this);
    }

    public virtual bool hitBlocker(Point globalPoint) =>
        _isTutorial && _viewBlocker.hitTest(_viewBlocker.globalToLocal(globalPoint)) != null;

    public virtual void resize()
    {
        if (parent == null) return;

        _save?.render();
        updateDialogPosition();
        updateArrowPosition();
        fitHand();
        _helpersHand.updatePosition();
    }

    // Who speaks

    public virtual void showDialog(
        string text, TutorialActionDialogData dialogData, DisplayObject? target, Action? onButtonClick = null)
    {
        _dialog.show(text, dialogData, target, onButtonClick, grid);
        updateDialogPosition();
    }

    public virtual void updateDialogTarget(DisplayObject? target) => _dialog.updateTarget(target);

    public virtual void hideDialog(Action? callback = null)
    {
        _dialog.hide();
        callback?.Invoke();
    }

    public virtual void updateDialogPosition()
    {
        if (_dialog.showed()) _dialog.updatePosition();
    }

    public virtual bool isLastTimeTimeOut() => _dialog.isLastTimeTimeOut();

    // What is dimmed

    public virtual void drawBlockerFromPoints(List<TutorialCellData> points, Action? callback = null, string? handDirection = null,
        int handCellX = -1, int handCellY = -1)
    {
        if (grid is not { } board)
        {
            callback?.Invoke();
            return;
        }
        draw(new DrawFieldGrid(points, board));
        if (handCellX >= 0 && handCellY >= 0)
        {
            var cell = board.getPoint(handCellX, handCellY);
            showHand(handDirection, board, cell.x, cell.y);
        }
        callback?.Invoke();
        fade(1);
    }

    public virtual void drawCircleBlocker(DisplayObject sprite, double x, double y, double radius, string? handDirection = null)
    {
        draw(new DrawCircle(sprite, (int)x, (int)y, (int)radius));
        showHand(handDirection, sprite, x, y);
        fade(1);
    }

    public virtual void drawMultiCircleBlocker(List<CircleBlockerData> list)
    {
        draw(new DrawMultiCircle(list));
        fade(1);
    }

    public virtual void drawBlockerForButton(DisplayObject sprite, Rectangle bounds, string? handDirection = null,
        double handX = -1, double handY = -1, bool quick = false)
    {
        var drower = new DrawBlockerForUI(sprite, bounds);
        if (quick) redraw(drower);
        else draw(drower);
        showHand(handDirection, sprite, handX, handY);
        if (!quick) fade(1);
    }

    public virtual void drawBlocker(float alpha = 0.5f)
    {
        draw(new DrawDialogBlocker());
        fade(1);
    }

    public virtual void hideBlocker(Action? callback = null, bool animate = true)
    {
        _helpersHand.stop();
        if (animate) fade(0, () => blockerClean(callback));
        else blockerClean(callback);
    }

    public virtual void completeStepHand(Action? callback) => hideBlocker(callback, animate: false);

    void draw(DrowerBase drower)
    {
        resetTween();
        _helpersHand.stop();
        redraw(drower);
        _viewBlocker.alpha = 0;
    }

    /// <summary>What fades goes on fading.</summary>
    void redraw(DrowerBase drower)
    {
        drower.viewBlocker = _viewBlocker;
        _save = drower;
        _save.render();
    }

    void blockerClean(Action? callback)
    {
        resetTween();
        _viewBlocker.reset();
        _viewBlocker.alpha = 1;
        _save = null;
        _helpersHand.target = this;
        hideSwipe();
        callback?.Invoke();
    }

    void fade(float alpha, Action? onComplete = null)
    {
        resetTween();
        var vars = new TweenLiteVars().prop("alpha", alpha);
        TweenLite.to(_viewBlocker, FADING, onComplete == null ? vars : vars.onComplete(onComplete));
    }

    void resetTween() => TweenLite.killTweensOf(_viewBlocker);

    // What the player should do

    public virtual void showSwipe(SwipeAutoAnimation animator, GameStone stone, List<GameStone> list, List<GameStone> stones)
    {
        _animator = animator;
        animator.helpersHand = _helpersHand;
        animator.animate(stone, list, stones, null, repeat: true);
    }

    public virtual void hideSwipe() => _animator?.stop();

    public virtual void showArrow(List<ShowArrowData> list)
    {
        for (var i = 0; i < list.Count; i++)
        {
            var data = list[i].arrowData;
            if (Direction.getDirectionByName(data.direction) is { isDiagonal: false } side && Direction.invert(side) is { } direction)
                getArrow(i).show((float)direction.rads, data, new Point(data.pX, data.pY), list[i].target, grid);
        }
        updateArrowPosition();
    }

    public virtual void hideArrow() => _arrows.ForEach(static arrow => arrow.hide());

    public virtual void updateArrowPosition()
    {
        foreach (var arrow in _arrows)
            if (arrow.showed()) arrow.updatePosition();
    }

    public virtual TutorialArrow getArrow(int index)
    {
        if (index < _arrows.Count) return _arrows[index];

        var arrow = new TutorialArrow();
        _arrowContainer.addChild(arrow);
        _arrows.Add(arrow);
        return arrow;
    }

    void showHand(string? animation, DisplayObject target, double x, double y)
    {
        if (animation == null) return;

        fitHand();
        _helpersHand.setState(animation, target, x, y);
    }

    /// <summary>On the board, the hand is as large as the stones.</summary>
    void fitHand() => _helpersHand.updateScale((state as TutorialLevelState)?.fieldWrapper?.scaleX ?? 1);

    // The way out

    public virtual void setSkipSettings(SkipSettingsData? settings) => _skipBtn?.setSkipSettings(settings);

    public virtual void showSkip(Action callback)
    {
        hideSkip();
        if (state?.ui is not { } ui || getBtnSkip(ui) is not { } button) return;

        _skipBtn = button;
        button.setUI(ui);
        button.setParent(_skipParent);
        button.setDialog(_dialog);
        button.showSkip(callback);
    }

    /// <returns>None on a screen without lessons.</returns>
    public virtual ITutorialSkipBtn? getBtnSkip(UIOrientation ui) => ui switch
    {
        IGameFieldUI level => level.tutorialSkip,
        MapMenuQuorlin map => map.tutorialSkip,
        _ => null,
    };

    public virtual void hideSkip()
    {
        _skipBtn?.hide();
        _skipBtn = null;
    }
}
