/*
 * Turns one recorded action, already split at its commas, into the events and calls that a
 * player's hand would cause. act chooses the handler by the first field; the handler raises
 * _currentStep by one and arranges how the replay goes on, by waiting for the board or by a
 * delayed checkNext or playNext. Cheats go through change, which halts the search for hints during
 * the edit. Bonus moves and cheats are also passed to the ReplayRecorder.
 */
using System.Globalization;
using pellatrove.booster;
using pellatrove.configurations;
using pellatrove.graphics;
using pellatrove.graphics.events;
using quorlin;
using quorlin.events;

namespace pellatrove.game.replay;

/// <remarks>This part does what the player did.</remarks>
public partial class ReplayPlayer
{
    /// <summary>In this game, a paw has done all its work before the next action can come.</summary>
    const string WAITS_FOR_PAW = "POLLYWINK";

    /// <summary>The parts of a delay that a swipe takes for each field of its record.</summary>
    const float SWIPE_PARTS = 5;

    /// <summary>The console forgets keys that were held: the next click is a plain one.</summary>
    public static void disableConsoleKeyboardCheats() => Quorlin.current?.stage.dispatchEvent(new KeyboardEvent(KeyboardEvent.KEY_UP));

    /// <summary>
    /// A name that is none of the four recorded ones is looked up in Direction; the result may be
    /// null, and swap then drags nothing.
    /// </summary>
    public static Direction? getDirectionByName(string direction) => direction switch
    {
        ReplayRecorder.DIRECTION_TOP => Direction.TOP,
        ReplayRecorder.DIRECTION_BOTTOM => Direction.BOTTOM,
        ReplayRecorder.DIRECTION_LEFT => Direction.LEFT,
        ReplayRecorder.DIRECTION_RIGHT => Direction.RIGHT,
        _ => Direction.getDirectionByName(direction),
    };

    public static string getBoosterName(string name) => name switch
    {
        ReplayRecorder.BOOSTER_WAND => "wand",
        ReplayRecorder.BOOSTER_SWAP => "move",
        ReplayRecorder.BOOSTER_PAW => "paw",
        ReplayRecorder.BOOSTER_LOLLIPOP => "lollipop",
        ReplayRecorder.BOOSTER_BONUSMOVES => "bonusMoves",
        ReplayRecorder.BONUS_MOVES_WAND => "bonus_moves_wand",
        ReplayRecorder.BOOSTER_ASKED_MOVES => "bonusAskedMoves",
        _ => name,
    };

    /// <summary>Ends the playback at anything unknown.</summary>
    void act(string[] action)
    {
        // There is no default case: an unknown or too short action leaves _currentStep alone and
        // schedules nothing, so nothing leads on to another step.
        switch (action)
        {
            case [ReplayRecorder.RECORD_SWAP, var x, var y, var direction, ..]:
                swap(number(x), number(y), direction);
                break;
            // Needs at least three fields after the first: the completed flag and the x and y of
            // the first stone.
            case [ReplayRecorder.RECORD_SWIPE, _, _, _, ..]:
                swipe(action[1..]);
                break;
            case [ReplayRecorder.RECORD_BOOSTER_START, var id, ..]:
                // The number of moves is optional; with 0, addMoves falls back to the configured
                // number.
                boosterStart(id, action.Length > 2 ? number(action[2]) : 0);
                break;
            case [ReplayRecorder.RECORD_BOOSTER_ACTIVATE, var x, var y, ..]:
                boosterAct(number(x), number(y));
                break;
            case [ReplayRecorder.RECORD_CONTROL_CHEAT, var x, var y, ..]:
                controlCheat(number(x), number(y));
                break;
            case [ReplayRecorder.RECORD_SHIFT_CHEAT, var x, var y, ..]:
                shiftCheat(number(x), number(y));
                break;
            case [ReplayRecorder.RECORD_REMOVE_MOVES_CHEAT, ..]:
                removeMovesCheat();
                break;
        }
    }

    // Moves

    public virtual void swap(int posX, int posY, string directionId)
    {
        // The wait begins before the drag is dispatched, so that an activation raised during it
        // isn't missed. Without a stone or a direction nothing is dragged, but the step still
        // counts.
        waitForBoard();
        _currentStep++;
        if (_gameField.getStone(posX, posY) is not { } stone || getDirectionByName(directionId) is not { } direction) return;

        var other = _gameField.getStoneNear(posX, posY, direction, SelectType.ACTIVE_FIELD);
        _hintsManager.stopAnalyzeCombinations();
        _ed.dispatchEvent(new DragEvent(stone, other, direction));
    }

    /// <param name="args">Whether it was completed, and the stones' places.</param>
    public virtual void swipe(string[] args)
    {
        var part = _delay / SWIPE_PARTS;
        _swipeController.startSwipe(stoneAt(args, 1)!);
        // Pairs of x and y start at index 1, and the first stone has already begun the swipe. With
        // a delay of 0.5, part is 0.1: for three stones args has 7 fields, so the second stone
        // follows at 0.3, the third at 0.5 and the end at 0.7. The stones are looked up now, not
        // when the delayed calls run.
        for (var i = 3; i + 1 < args.Length; i += 2) Delayed.call1(i * part, nextSwipe, stoneAt(args, i));
        Delayed.call1(args.Length * part, endSwipe, args[0] == "1");
    }

    public virtual void nextSwipe(GameStone? stone) => _swipeController.nextSwipe(stone);

    public virtual void endSwipe(bool completed)
    {
        // A completed swipe goes on at the board's next activation or fail, so the listeners are
        // set before endSwipe is called; one that was not completed goes on after the plain delay.
        if (completed) waitForBoard();
        else Delayed.call0(_delay, checkNext);
        _currentStep++;
        _swipeController.endSwipe();
    }

    // Boosters

    /// <param name="moves">How many were bought, if not the usual number.</param>
    public virtual void boosterStart(string id, int moves = 0)
    {
        var name = getBoosterName(id);
        if (BoosterController.isBonusMoves(name)) addMoves(name, moves);
        else _ed.dispatchEvent(new BoosterEvent(BoosterEvent.BOOSTER, name));
        _currentStep++;

        // Its target is clicked while the board still waits for it.
        var needsTarget = id is ReplayRecorder.BOOSTER_WAND or ReplayRecorder.BOOSTER_SWAP or ReplayRecorder.BOOSTER_LOLLIPOP
            || (id == ReplayRecorder.BOOSTER_PAW && PlatformInfo.game != WAITS_FOR_PAW);
        // playNext skips the checks of checkNext, which would keep postponing the target's click
        // while the booster controller has a handler. It reads the next step without a bounds
        // check, hence hasMore.
        Delayed.call0(_delay, hasMore && needsTarget ? playNext : checkNext);
    }

    public virtual void boosterAct(int posX, int posY)
    {
        var cell = _gameField.getCell(posX, posY);
        disableConsoleKeyboardCheats();
        if (cell != null)
            _ed.dispatchEvent(new InteractiveStoneMouseEvent(InteractiveStoneMouseEvent.RAW_CLICK, _cells.getPoint(posX, posY), cell));
        // Raised first, so the step before this click is at _currentStep - 2. If the swap booster
        // started at step 4, the click at step 5 raises the count to 6 and finds the start at 4;
        // the click at step 6 finds only a click at 5 and goes on through checkNext.
        _currentStep++;

        // Two stones change places: the other one follows at once.
        var isFirstOfTwo = _currentStep > 1 && _stringSteps[_currentStep - 2].Split(',')
            is [ReplayRecorder.RECORD_BOOSTER_START, ReplayRecorder.BOOSTER_SWAP, ..];
        Delayed.call0(_delay, hasMore && isFirstOfTwo ? playNext : checkNext);
    }

    void addMoves(string name, int bought)
    {
        _hideWindowCallback();
        // Left set, it would let isFailAndAddMovesNext pass a later bonus-moves step while the
        // board is inactive.
        _levelFailed = false;
        var usual = name == "bonusAskedMoves" ? _configBonusAskedMoves : _configBonusMoves;
        _levelCounter.addCounterValue(LevelCounter.HAS_MOVES, bought > 0 ? bought : usual);
        _gameFieldUi.movesPanel.updateMovesCount();
        ReplayRecorder.getInstance().boosterStart(name, bought);
        _ed.dispatchEvent(new GameEvent(GameEvent.CREATE_COLOR_CELLS));
        _ed.dispatchEvent(new GameEvent(GameEvent.CREATE_CLIMB_CELLS));
        _ed.dispatchEvent(new GameEvent(GameEvent.APPLY_BOOSTER, name));
    }

    // What a tester has changed on the board

    public static void giveNextEffect(GameStone stone, IGameConstants constants)
    {
        // The list must not be empty, since next takes a remainder by its count. With four
        // effects, the one at index 3 gives (3 + 1) % 4 = 0, and an unlisted one gives (-1 + 1) %
        // 4 = 0.
        stone.effect = next(constants.consoleEffects, stone.effect);
        ReplayRecorder.getInstance().controlCheat(stone);
    }

    public static void giveNextColour(GameStone stone, IGameConstants constants)
    {
        var colour = next(constants.consoleTypes, stone.stoneType);
        // It would hide the colour.
        if (stone.stoneType.isSuperStone) stone.effect = StoneEffect.NONE;
        stone.stoneType = colour;
        ReplayRecorder.getInstance().shiftCheat(stone);
    }

    public virtual void controlCheat(int posX, int posY) => change(posX, posY, giveNextEffect);

    public virtual void shiftCheat(int posX, int posY) => change(posX, posY, giveNextColour);

    public virtual void removeMovesCheat() => change(() =>
    {
        ReplayRecorder.getInstance().removeMoves();
        // The count ends one below HAS_MOVES, whatever it was before: with 20 there, it becomes
        // 19.
        _levelCounter.setCounterValue(LevelCounter.MOVE_COUNT, _levelCounter.getValue(LevelCounter.HAS_MOVES) - 1);
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MOVES_COUNT));
    });

    void change(int posX, int posY, Action<GameStone, IGameConstants> edit) => change(() =>
    {
        // Without a stone only the edit is skipped; the surrounding change still counts the step
        // and schedules the next check.
        if (_gameField.getStone(posX, posY) is not { } stone) return;

        edit(stone, _constants);
        _flow.updateStone(stone);
    });

    /// <summary>The search for hints would take back what changes under it.</summary>
    void change(Action edit)
    {
        _hintsManager.stopAnalyzeCombinations();
        edit();
        _hintsManager.startAnalyzeCombinations();
        _currentStep++;
        Delayed.call0(_delay, checkNext);
    }

    /// <summary>
    /// The x stands at place and the y right after it, so place + 1 must lie within args.
    /// </summary>
    GameStone? stoneAt(string[] args, int place) => _gameField.getStone(number(args[place]), number(args[place + 1]));

    /// <summary>After the last one, and for what isn't in the list, comes the first.</summary>
    static T next<T>(List<T> list, T present) => list[(list.IndexOf(present) + 1) % list.Count];

    /// <summary>
    /// Text that is no integer counts as 0, so a damaged coordinate points at column or row 0
    /// instead of throwing.
    /// </summary>
    static int number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
