using injection;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.events;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.ui.field.interfaces;
using pellatrove.windows.dialogManager;
using pollywink.ui.field;
using pollywink.ui.tree;
using quorlin.display;
using quorlin.events;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pollywink.game.commands;

/// <summary>Begins a level with the thief, whose fireballs bring back the blockers that were taken off the board for him.</summary>
/// <remarks>Where there are none, the level begins at once.</remarks>
public class PollywinkShowEvilCatOnFieldCommand : ICommand
{
    /// <summary>The most fireballs.</summary>
    public const int COUNT = 5;

    /// <summary>Seconds until he comes.</summary>
    public const float DELAY = 1;

    /// <summary>Seconds from the last hit until the panels come back.</summary>
    const float BEFORE_PANELS = 2;

    [Injected] protected FieldWrapper _fieldWrapper;
    [Injected] protected IGameFieldUI gameFieldUI;
    [Injected] protected CameraController _cameraController;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected DialogManager _dialogManager;

    protected List<GameCell> _list = [];
    protected int _ballsCount, _completedNum;
    protected readonly Dictionary<string, List<GameCell>> _cellsMapScreen = [];
    protected List<GameCell> _cellsOutside = [];
    protected EvilCat? _evilCat;

    GameField field => _fieldWrapper.field;

    public virtual void execute()
    {
        _list = [.. field.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD)
            .Select(stone => field.getCell(stone.posX, stone.posY)).OfType<GameCell>()
            .Where(static cell => cell.isSnapshotStashExist(GameField.HAND))];
        if (_list.Count == 0)
        {
            if (_fieldWrapper.needLevelPreview) fly();
            else send(GameEvent.FALL_STONES_ON_START);
            return;
        }
        send(GameEvent.DEACTIVATE_INTERACTION, true);
        createBalls();
    }

    /// <summary>The player waits until the board stands still.</summary>
    void fly()
    {
        send(GameEvent.DEACTIVATE_INTERACTION);
        _fieldWrapper.startLevelPreview();
    }

    public virtual void createBalls()
    {
        var window = visibleArea();
        var targets = _list.FindAll(cell => window.contains(cell.posX, cell.posY));
        if (targets.Count == 0) targets = _list;
        else _cellsOutside = [.. _list.Except(targets)];

        var views = new Dictionary<string, DisplayObject>();
        foreach (var group in targets.Chunk((targets.Count + COUNT - 1) / COUNT))
        {
            var key = FormattableString.Invariant($"{group[0].posX}_{group[0].posY}");
            _cellsMapScreen[key] = [.. group];
            views[key] = _fieldWrapper.cells.getCell(group[0].posX, group[0].posY)!;
        }
        _ballsCount = views.Count;
        _dialogManager.setWaitScreenVisible(true, false, false);
        Delayed.call1(DELAY, showCat, views);
    }

    public virtual void showCat(Dictionary<string, DisplayObject> targets)
    {
        _completedNum = 0;
        var ui = (PollywinkGameFieldUI)gameFieldUI;
        _evilCat = new EvilCat(null, directionTo: true, useWhiteCat: false, ui.evilCatContainer);
        _evilCat.setListObjects(targets);
        _evilCat.addEventListener(EvilCatEvent.EVIL_CAT_STAR_COMPLETE, cellCompleteHandler);
        _evilCat.addEventListener(Event.COMPLETE, onComplete);
        _evilCat.show();
        ui.hidePanels();
    }

    public virtual void cellCompleteHandler(Event @event)
    {
        _completedNum++;
        var cells = _cellsMapScreen[((EvilCatEvent)@event).catId];
        if (_completedNum == _ballsCount)
        {
            cells.AddRange(_cellsOutside);
            Delayed.call0(BEFORE_PANELS, showUI);
        }
        unlockCells(cells);
    }

    public virtual void unlockCells(List<GameCell> cells)
    {
        foreach (var cell in cells) cell.snapshotStashPop(GameField.HAND);
        field.setLevelSource([]);
        foreach (var cell in cells)
        {
            if (cell.stone is not { } stone) continue;

            _fieldWrapper.updateCell(field.getCell(stone.posX, stone.posY)!);
            _fieldWrapper.stones.updateStone(stone);
            if (stone.stoneType == StoneType.FLOWER) send(GameEvent.CREATE_FLOWERS_VIEW, stone);
        }
    }

    public virtual void showUI() => ((PollywinkGameFieldUI)gameFieldUI).showPanels();

    public virtual void onComplete(Event @event)
    {
        // He leaves earlier when the window changes.
        showUI();
        if (_fieldWrapper.needLevelPreview)
        {
            _fieldWrapper.startLevelPreview();
        }
        else
        {
            send(GameEvent.UPDATE_CHEST);
            send(GameEvent.ACTIVATE_INTERACTION);
            send(GameEvent.FALL_STONES_ON_START);
        }
        _fieldWrapper.unselectStones();
    }

    /// <summary>The player may leave before the scene is over.</summary>
    [BeforeTeardown]
    public virtual void dispose()
    {
        if (_list.Count > 0) _dialogManager.setWaitScreenVisible(false);
        _evilCat?.clear();
    }

    /// <summary>What the player sees first. A flight over the board begins at its last place.</summary>
    Area visibleArea() => _fieldWrapper.needLevelPreview && _cameraController.getLastPreviewCamera() is { } last
        ? _cameraController.createCameraArea(last.posX, last.posY)
        : _fieldWrapper.activeArea;

    void send(string news, object? data = null) => _ed.dispatchEvent(new GameEvent(news, data));
}
