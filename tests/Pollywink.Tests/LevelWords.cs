/*
 * Stands in for the user interface of a level with a single text field that lists moves, score,
 * goals and news. Whatever changes a counter reaches update, through the panel object or directly,
 * and update writes the whole text anew from the injected counter and judge. The class also places
 * the board, as text and board share one design that resize fits into the window.
 */
using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.headless;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.ui;
using pellatrove.ui.constructor.fonts;
using pellatrove.ui.field;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using quorlin.text;
using vantex.events;
using vantex.geom;

namespace Pollywink.Tests;

/// <summary>Says in words what the panels of a level show, and gives the board its place.</summary>
public class LevelWords : HeadlessFieldUI, IGameFieldUI
{
    /// <summary>The screen for which everything was drawn, and the middle of the board on it.</summary>
    const float WIDTH = 850, HEIGHT = 640, BOARD_X = 530, BOARD_Y = 320;

    /// <summary>
    /// Injected after construction, so neither the constructor nor an initializer may call update
    /// or resize.
    /// </summary>
    [Injected] FieldWrapper _board;
    [Injected] LevelCounter _counter;
    [Injected] LevelCompleteController _judge;

    readonly TextField _text = new(200, 400, "", BitmapFontsManager.getInstance()!.scoreTextFont, 26, 0xFFFFFF)
    {
        style = new TextStyle { type = TextStyle.STYLE_GLOW, blur = 4, strength = 2000, color = 0x4E2410 },
    };

    readonly Panel _panel;
    List<LevelRequirement> _goals = [];

    public LevelWords()
    {
        _panel = new Panel(this);
        view.addChild(_text);
    }

    /// <summary>
    /// Not touchable, so that clicks on the words go through to what lies below.
    /// </summary>
    public BaseLayer view { get; } = new(LayersSortOrder.LAYER_UI) { touchable = false };

    /// <summary>What else there is to say.</summary>
    public string news
    {
        get;
        set
        {
            // Stored first, since update reads it. The initial "" goes straight to the backing
            // field and so doesn't call update before the injection.
            field = value;
            update();
        }
    } = "";

    /// <summary>
    /// One panel serves as both, since either change rewrites the same text.
    /// </summary>
    public override IMovesPanel movesPanel => _panel;
    public override IScorePanel scoresPanel => _panel;

    /// <summary>
    /// Shows the words in the game's own layer and follows its resizing; dispose undoes both.
    /// </summary>
    public void updateGameMode()
    {
        ApplicationLayers.getInstance().uiLayer.addChild(view);
        Repository.getInstance().resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
    }

    /// <summary>The board is whole by now.</summary>
    public void updateGameInjection(IInjector gameInjector) => onResize(null);

    public void dispose()
    {
        Repository.getInstance().resizer.removeEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
        view.removeFromParent(true);
    }

    /// <summary>Fits the design into the window.</summary>
    public void resize(int pWidth, int pHeight)
    {
        // The smaller ratio keeps the whole design visible, and the rest is split evenly. A window
        // of 1280 by 800 gives a scale of 1.25, left 108.75 and top 0, so the middle of the board
        // lies at (771.25, 400).
        var scale = Math.Min(pWidth / WIDTH, pHeight / HEIGHT);
        var (left, top) = ((pWidth - WIDTH * scale) / 2, (pHeight - HEIGHT * scale) / 2);
        _board.resize(left + BOARD_X * scale, top + BOARD_Y * scale, scale);
        (_text.x, _text.y, _text.scaleX, _text.scaleY) = (left + 15 * scale, top + 120 * scale, scale, scale);
    }

    public void updateAllCounters(List<LevelRequirement> requirementsList)
    {
        // Kept without copying; update counts against these goals from now on.
        _goals = requirementsList;
        update();
    }

    public void updateCounters() => update();

    public void update()
    {
        // The counter holds the moves granted and those made, not those left.
        var moves = _counter.getValue(LevelCounter.HAS_MOVES) - _counter.getValue(LevelCounter.MOVE_COUNT);
        // Shows what is still missing, never below 0: with 60 wanted, 45 collected leave 15, and
        // 70 leave 0.
        var goals = _goals.Select(goal => $"{goal.getKey()}: {Math.Max(goal.getCount() - _judge.getCount(goal, _counter), 0)}");
        _text.text = $"Moves: {moves}\nScore: {_counter.getValue(LevelCounter.SCORES)}\n\n{string.Join('\n', goals)}\n\n{news}";
    }

    /// <summary>
    /// Ignores the event, so null will do for a call by hand.
    /// </summary>
    void onResize(Event? e) => resize(Repository.getInstance().stageWidth, Repository.getInstance().stageHeight);

    class Panel(LevelWords words) : GameFieldUITempPlaceHolder
    {
        public override void updateCounter() => words.update();
        public override void updateMovesCount() => words.update();
        /// <summary>
        /// A point inside the text, given on the stage so that it follows the scale.
        /// </summary>
        public override Point getStarTargetPoint() => words._text.localToGlobal(new Point(50, 14));
    }
}
