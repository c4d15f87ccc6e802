using System.Text;
using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.state;

namespace pellatrove.game.replay;

/// <summary>
/// Keeps a level as one line of text, from which it can be played again: what its board was made from, then all that the
/// player did to it. <c>37,2,917,1,4;1,3,5,4,1</c> is level 37 of group 2 with the seed 917, after one loss, in version 4;
/// the stone at 3, 5 was swapped to the right, and a match was made.
/// </summary>
public class ReplayRecorder : ISingleton
{
    public const string RECORD_SWAP = "1";
    public const string RECORD_SWIPE = "2";
    public const string RECORD_BOOSTER_START = "3";
    public const string RECORD_BOOSTER_ACTIVATE = "4";
    public const string RECORD_CONTROL_CHEAT = "5";
    public const string RECORD_SHIFT_CHEAT = "6";
    public const string RECORD_REMOVE_MOVES_CHEAT = "7";

    public const string DIRECTION_TOP = "1";
    public const string DIRECTION_BOTTOM = "2";
    public const string DIRECTION_LEFT = "3";
    public const string DIRECTION_RIGHT = "4";

    public const string BOOSTER_WAND = "1";
    public const string BOOSTER_SWAP = "2";
    public const string BOOSTER_PAW = "3";
    public const string BOOSTER_LOLLIPOP = "4";
    public const string BOOSTER_BONUSMOVES = "5";
    public const string BONUS_MOVES_WAND = "6";
    public const string BOOSTER_ASKED_MOVES = "7";

    static ReplayRecorder? _instance;

    StringBuilder? _recordBuf;

    public ReplayRecorder() => SingletonManager.getInstance().addSingleton(this);

    public static ReplayRecorder getInstance() => _instance ??= new ReplayRecorder();

    /// <summary>Empty before the first level.</summary>
    public virtual string record => _recordBuf?.ToString() ?? "";

    public virtual void destroy() => _instance = null;

    public virtual void logIfLevelState()
    {
        if (StateManager.LEVEL.Contains(Repository.getInstance().currentStateName)) Cc.log("Replay: " + record);
    }

    /// <summary>Hands the record over after every change, in case the game ends without warning.</summary>
    public virtual void save() => SessionManager.sendReplayForSessionEnd(record);

    /// <summary>Begins the record of a level.</summary>
    public virtual void initialize(int lvl, int ab, int seed, int loseStreak, int levelVersion)
    {
        _recordBuf = new StringBuilder();
        add(FormattableString.Invariant($"{lvl},{ab},{seed},{loseStreak},{levelVersion}"));
        save();
    }

    // What the player does

    public virtual void swap(int stoneX, int stoneY, Direction direction, bool success) =>
        addAction(RECORD_SWAP, stoneX, stoneY, getDirectionString(direction), flag(success));

    public virtual void swipe(bool completed, GameStone swipe, List<GameStone> list)
    {
        add($";{RECORD_SWIPE},{flag(completed)}").addPlace(swipe);
        foreach (var stone in list) addPlace(stone);
        save();
    }

    /// <param name="moves">How many it brings, if not the usual number.</param>
    public virtual void boosterStart(string name, int moves = 0)
    {
        if (moves > 0) addAction(RECORD_BOOSTER_START, getBoosterString(name), moves);
        else addAction(RECORD_BOOSTER_START, getBoosterString(name));
    }

    public virtual void boosterActivate(GameStone stone) => addAction(RECORD_BOOSTER_ACTIVATE, stone.posX, stone.posY);

    // What a tester does on the console

    public virtual void controlCheat(GameStone stone) => addAction(RECORD_CONTROL_CHEAT, stone.posX, stone.posY);

    public virtual void shiftCheat(GameStone stone) => addAction(RECORD_SHIFT_CHEAT, stone.posX, stone.posY);

    public virtual void removeMoves() => addAction(RECORD_REMOVE_MOVES_CHEAT);

    // Text

    public virtual ReplayRecorder add(object? str)
    {
        _recordBuf?.Append(FormattableString.Invariant($"{str}"));
        return this;
    }

    public virtual string getDirectionString(Direction direction) => direction.name switch
    {
        "TOP" => DIRECTION_TOP,
        "BOTTOM" => DIRECTION_BOTTOM,
        "LEFT" => DIRECTION_LEFT,
        "RIGHT" => DIRECTION_RIGHT,
        var name => name,
    };

    public virtual string getBoosterString(string boosterName) => boosterName switch
    {
        "wand" => BOOSTER_WAND,
        "move" => BOOSTER_SWAP,
        "paw" => BOOSTER_PAW,
        "lollipop" => BOOSTER_LOLLIPOP,
        "bonusMoves" => BOOSTER_BONUSMOVES,
        "bonus_moves_wand" => BONUS_MOVES_WAND,
        "bonusAskedMoves" => BOOSTER_ASKED_MOVES,
        _ => boosterName,
    };

    void addAction(string code, params ReadOnlySpan<object> fields)
    {
        add(";").add(code);
        foreach (var field in fields) add(",").add(field);
        save();
    }

    ReplayRecorder addPlace(GameStone stone) => add(FormattableString.Invariant($",{stone.posX},{stone.posY}"));

    static string flag(bool value) => value ? "1" : "0";
}
