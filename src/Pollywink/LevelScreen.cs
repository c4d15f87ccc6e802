using System;
using System.Collections.Generic;
using System.Linq;
using injection;
using pellatrove;
using pellatrove.configurations;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.commands;
using pellatrove.game.controllers;
using pellatrove.game.headless;
using pellatrove.game.requirements;
using pellatrove.game.states;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.state;
using pellatrove.ui.constructor.fonts;
using pellatrove.ui.field.interfaces;
using pollywink.configurations;
using pollywink.graphics;
using Platform;
using quorlin.display;
using quorlin.text;
using vantex.events;
using vantex.geom;

namespace pollywink;

/// <summary>A level on the screen: its board, and beside it in words what the panels will show.</summary>
[NotBuiltYet]
public sealed class LevelScreen : Sprite, IMovesPanel
{
    /// <summary>The screen for which everything was drawn, and the middle of the board on it.</summary>
    const float WIDTH = 850, HEIGHT = 640, BOARD_X = 530, BOARD_Y = 320;

    readonly GameContextConfig _config;
    readonly IEventDispatcher _ed;
    readonly FieldWrapper _board;
    readonly List<LevelRequirement> _goals;
    readonly TextField _text = new(200, 400, "", BitmapFontsManager.getInstance()!.scoreTextFont, 26, 0xFFFFFF)
    {
        style = new TextStyle { type = TextStyle.STYLE_GLOW, blur = 4, strength = 2000, color = 0x4E2410 },
    };

    /// <param name="application">As <see cref="createApplication"/> makes it. Its levels follow each other.</param>
    public LevelScreen(IContext application, DataSources level, FieldBuilderDO source)
    {
        _config = new GameContextConfig(application);
        _config.map<BoosterSwapCommand>(BoosterSwapEvent.BOOSTER_SWAP);
        injector.MapOne<RequirementCheckers>();
        injector.MapValue(level);
        injector.MapValue<IGameFieldUI>(new Panels(this));

        field = new FieldViewBuilder().create(source, injector);
        _goals = LevelGoals.apply(source.requirements, field);
        _ed = injector.Get<IEventDispatcher>();
        _ed.addEventListener(GameEvent.SCORES_CHANGE, onChange);
        _ed.addEventListener(GameEvent.COMPLETE, onEnd);
        _ed.addEventListener(GameEvent.FAIL, onEnd);

        _board = injector.Get<FieldWrapper>();
        _board.initialize();
        _board.initBack();
        addChild(_board);
        var panel = new BaseLayer(LayersSortOrder.LAYER_UI) { touchable = false };
        panel.addChild(_text);
        addChild(panel);
    }

    public IInjector injector => _config.injector;
    public GameField field { get; }
    public DisplayObject? txtMovesContainer => null;
    public TextField? txtMoves => null;
    public TextField? txtMovesLabel => null;

    /// <summary>How the level has ended, as <see cref="GameField.isLevelEnd"/> gives it; 0 while it goes on.</summary>
    public int end { get; private set; }

    /// <summary>What all levels share. The pictures are loaded by then.</summary>
    public static IContext createApplication()
    {
        var application = new Context();
        application.injector.MapValue<IEventDispatcher>(new EventDispatcher());
        application.injector.MapValue<IGameConstants>(new PollywinkGameConstants());
        application.injector.MapValue<IGameConfiguration>(new PollywinkConfiguration());
        application.injector.MapValue(StoneAssets.getInstance()!);
        StoneViewFactory.initialize(new PollywinkStoneViewClassMap());
        return application;
    }

    public void start()
    {
        _board.start();
        injector.Get<FieldFlow>().setState(PlayState.NAME);
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        _ed.dispatchEvent(new GameEvent(GameEvent.FALL_STONES_ON_START));
        updateMovesCount();
    }

    /// <summary>Fits the design into a window, in its pixels.</summary>
    public void resize(int width, int height)
    {
        var screen = Repository.getInstance();
        (screen.stageWidth, screen.stageHeight) = (width, height);
        var scale = Math.Min(width / WIDTH, height / HEIGHT);
        var (left, top) = ((width - WIDTH * scale) / 2, (height - HEIGHT * scale) / 2);
        _board.resize(left + BOARD_X * scale, top + BOARD_Y * scale, scale);
        (_text.x, _text.y, _text.scaleX, _text.scaleY) = (left + 15 * scale, top + 120 * scale, scale, scale);
    }

    public void updateMovesCount()
    {
        var counter = field.getCounter();
        var moves = counter.getValue(LevelCounter.HAS_MOVES) - counter.getValue(LevelCounter.MOVE_COUNT);
        var judge = injector.Get<LevelCompleteController>();
        var goals = _goals.Select(goal => $"{goal.getKey()}: {Math.Max(goal.getCount() - judge.getCount(goal, counter), 0)}");
        _text.text = $"Moves: {moves}\nScore: {counter.getValue(LevelCounter.SCORES)}\n\n{string.Join('\n', goals)}" + end switch
        {
            0 => "",
            > 0 => "\n\nWon! Click for the next level.",
            < 0 => "\n\nLost. Click to try again.",
        };
    }

    public Point getStarTargetPoint() => _text.localToGlobal(new Point(50, 14));

    public override void dispose()
    {
        if (mDisposed) return;

        _ed.removeEventListener(GameEvent.SCORES_CHANGE, onChange);
        _ed.removeEventListener(GameEvent.COMPLETE, onEnd);
        _ed.removeEventListener(GameEvent.FAIL, onEnd);
        _board.stop();
        base.dispose();
        field.dispose();
        _config.dispose();
    }

    void onChange(Event @event) => updateMovesCount();

    void onEnd(Event @event)
    {
        end = ((GameEvent)@event).data as int? ?? GameField.LEVEL_STATUS_WON;
        updateMovesCount();
    }

    class Panels(LevelScreen screen) : HeadlessFieldUI
    {
        public override IMovesPanel movesPanel => screen;
    }
}
