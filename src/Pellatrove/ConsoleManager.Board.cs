using injection;
using pellatrove.game;
using pellatrove.game.replay;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.graphics.events;
using pellatrove.graphics.layers;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.events;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;

namespace pellatrove;

// Clicks change stones: with Ctrl their effects, with Shift their colours. Taps into the lower corners do the same without keys.
public partial class ConsoleManager
{
    // The corners, as parts of the screen.
    const double CORNER_WIDE = 0.12, CORNER_HIGH_SCREEN = 0.2, CORNER_HEIGHT = 0.14;

    /// <summary>Clicks give the next effect.</summary>
    protected bool _cntrl;

    /// <summary>Clicks give the next colour.</summary>
    protected bool _shift;

    /// <summary>Say in their corners that a mode is on.</summary>
    protected DisplayObject? _cntrlView, _shiftView;

    void listenToKeys()
    {
        var stage = _repository.stage!;
        stage.addEventListener(KeyboardEvent.KEY_UP, keyDown);
        stage.addEventListener(KeyboardEvent.KEY_DOWN, keyDown);
        if (_repository.isMobile) stage.addEventListener(TouchEvent.TOUCH, onTouch);
    }

    public virtual void keyDown(Event @event)
    {
        var isInLevel = board != null;
        (_cntrl, _shift) = @event is KeyboardEvent keys && isInLevel ? (keys.ctrlKey, keys.shiftKey) : (false, false);
        initBonuses();
    }

    public virtual void onTouch(Event @event)
    {
        // Beside the board there may be nothing that is touched.
        if (((TouchEvent)@event).touches is not [{ phase: TouchPhase.ENDED } touch] || board == null) return;
        if (touch.target is UIButton || ApplicationLayers.getInstance().clickBlocker.contains(touch.target)) return;

        var (width, height) = (_repository.stageWidth, _repository.stageHeight);
        var corner = width * (width > height ? CORNER_WIDE : CORNER_HIGH_SCREEN);
        if (touch.globalY <= height - height * CORNER_HEIGHT) return;

        if (touch.globalX < corner)
        {
            _cntrl = !_cntrl;
            initBonuses();
            showMarker(_cntrlView ??= createMarker("requirementIconSuper"), _cntrl, isRight: false);
        }
        else if (touch.globalX > width - corner)
        {
            _shift = !_shift;
            initBonuses();
            showMarker(_shiftView ??= createMarker("requirementIconRed"), _shift, isRight: true);
        }
    }

    /// <summary>Clicks in this level go to the console as long as one of the modes is on.</summary>
    public virtual void initBonuses()
    {
        if (board is not { } view) return;

        view.fieldEd.removeEventListener(InteractiveStoneMouseEvent.CLICK, clickHandler);
        view.fieldEd.addEventListener(InteractiveStoneMouseEvent.CLICK, clickHandler);
        (view.stones as InteractiveStoneLayer)?.isConsoleMode = _cntrl || _shift;
    }

    public virtual void clickHandler(BusEvent @event)
    {
        if (!_cntrl && !_shift || board == null || ((InteractiveStoneMouseEvent)@event).cell.stone is not { } stone) return;
        if (!stone.stoneType.regular && !stone.stoneType.isSuperStone) return;

        var level = ((LevelState)_stateManager.currentState!).injector!;
        var hints = level.Get<HintsManager>();
        hints.stopAnalyzeCombinations();
        if (_cntrl) ReplayPlayer.giveNextEffect(stone, _constants);
        else ReplayPlayer.giveNextColour(stone, _constants);
        level.Get<FieldFlow>().updateStone(stone);
        hints.startAnalyzeCombinations();
    }

    /// <summary>None outside a level.</summary>
    FieldWrapper? board => (_stateManager.currentState as LevelState)?.getGameField();

    static Image createMarker(string texture) => new(AtlasManager.uiAtlases.getTexture(texture)!);

    static void showMarker(DisplayObject marker, bool visible, bool isRight)
    {
        (marker.x, marker.y) = (isRight ? _repository.stageWidth - marker.width : 0, _repository.stageHeight - marker.height);
        marker.visible = visible;
        ApplicationLayers.getInstance().uiLayer.addChild(marker);
    }
}
