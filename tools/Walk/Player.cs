using pellatrove.domain;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using pellatrove.windows.prefailDialog;
using Platform;
using vantex.geom;

namespace Walk;

/// <summary>Somebody who has nothing but eyes and a mouse, and is curious.</summary>
sealed class Player
{
    /// <summary>Seconds until the player points at the next level, and until nothing helps any more.</summary>
    const double Patience = 10, Despair = 120;

    /// <summary>Half an hour brings a life.</summary>
    const double Break = 1800;

    /// <summary>What leads on: the first that is there.</summary>
    static readonly string[] _ways =
        ["ButtonPlay", "ButtonContinue", "ButtonRetry", "ButtonGet", "ButtonOk", "locationButton", "LangButtonClose", "ButtonClose"];

    /// <summary>What leads out of the game, or out of a lesson.</summary>
    static readonly string[] _taboos = ["ButtonExit", "ButtonSupport", "PrivacyButton", "TutorialSkip", "ButtonFullscreenOn"];

    readonly Diary _diary;
    readonly Possessions _possessions;
    readonly int _goal;
    readonly string _language;
    readonly Days _days;
    readonly IEnumerator<float> _deeds;
    readonly HashSet<string> _tried = [];

    /// <summary>What lessons have said.</summary>
    readonly HashSet<string> _heard = [];
    readonly bool _skipsLessons;
    float _pause;

    /// <summary>When the player last came to another place, or on in a level.</summary>
    double _lastStep;

    /// <param name="goal">The level after which the player stops.</param>
    /// <param name="language">What the player looks for in the list of languages.</param>
    public Player(Diary diary, Possessions possessions, int goal, string language, bool skipsLessons)
    {
        (_diary, _possessions, _goal, _language, _skipsLessons) = (diary, possessions, goal, language, skipsLessons);
        Host.Time = _days = new Days(possessions.LastTime);
        App.Logged += (message, stack, kind) =>
        {
            if (kind >= LogKind.Error)
                diary.Fault($"{message}\n{stack}");
        };
        _deeds = Play().GetEnumerator();
    }

    static Repository Game => Repository.getInstance();

    /// <summary>One frame of a life.</summary>
    public void Live(float seconds)
    {
        _diary.BeginFrame(seconds);
        _days.Pass(seconds);
        if ((_pause -= seconds) > 0)
            return;
        if (_deeds.MoveNext())
            _pause = _deeds.Current;
        else
            App.Quit();
    }

    /// <summary>All that the player does, with the seconds that pass after each deed.</summary>
    IEnumerable<float> Play()
    {
        while (Sight.Place == "")
            yield return 0;
        foreach (var missing in _possessions.FindMissing())
            _diary.Fault("The player had left: " + missing);

        for (var (place, stage) = ("", ""); Game.user.findLevel(_goal) is not { star: > 0 } || Sight.Place is "" or DialogList.GAME_WIN;)
        {
            yield return 0.1f;
            if (Sight.Place != place || Board.Stage != stage)
                _lastStep = _diary.Time;
            stage = Board.Stage;
            if (Sight.Place != place)
            {
                // Nobody acts in the moment in which something appears, or while stones fall into the board.
                place = Sight.Place;
                if (place is DialogList.GAME_WIN or DialogList.RETRY_DIALOG)
                    _diary.Write($"{place} {Game.selectedLevel}: {Game.user.lives.lives} lives, {Game.user.currency.coins} coins");
                yield return Board.Stage == "" ? 0.4f : 2;
                continue;
            }
            if (_diary.Time > _lastStep + Despair)
            {
                _diary.Draw("stuck");
                _diary.Fault($"The player doesn't know what to do at {place}");
                yield break;
            }
            foreach (var pause in Act(place))
                yield return pause;
        }
        _possessions.Leave();
    }

    IEnumerable<float> Act(string place)
    {
        if (place == "")
            return [];
        if (Game.dialogManager.currentWindow() == null && Game.stateManager.currentState is LevelState level)
            return PlayLevel(place, level);
        return _diary.IsNew(place) ? Look(place) : BeCurious(place) ?? GoOn(place);
    }

    /// <summary>Waits until everything has come, then takes a picture.</summary>
    /// <param name="thing">What is new at the place, unless it is the place itself.</param>
    IEnumerable<float> Look(string place, string? thing = null)
    {
        yield return 1.5f;
        if (Sight.Place != place)
            yield break;
        var memory = _diary.Draw(thing ?? place);
        _diary.Write($"{thing ?? place} ({memory}): {string.Join(", ", Sight.Buttons.Select(Sight.NameOf))}");
    }

    /// <summary>Tries every button once.</summary>
    IEnumerable<float>? BeCurious(string place)
    {
        var kind = place.Split(' ')[0];
        var button = Sight.Buttons.FirstOrDefault(button =>
            !_ways.Contains(button.name) && !_taboos.Contains(button.name) && !_tried.Contains($"{kind} {Sight.NameOf(button)}")
            && (button.getTextField("tfLanguage")?.text ?? _language) == _language);
        if (button == null)
            return null;
        _tried.Add($"{kind} {Sight.NameOf(button)}");
        _diary.Write($"{place}: presses {Sight.NameOf(button)}");
        return Mouse.Press(button).Append(1);
    }

    IEnumerable<float> GoOn(string place)
    {
        if (place == DialogList.SHOP_LIFE && Game.user.lives.lives == 0)
        {
            _diary.Write("comes back in half an hour");
            _days.Pass(Break);
        }
        if (Sight.Find("ItemBonusMoves") is ItemBonusMoves moves && Game.user.currency.coins >= moves.billingItem.price)
            return Mouse.Press(moves);
        // On the tree, cats that came later lie below the others.
        if (place == GameState.TREE_STATE && Sight.Buttons.FirstOrDefault(static button => button.name == "locationButton") is { } cat)
            return Mouse.Press(cat);
        if (Sight.Find(_ways) is { } way)
            return Mouse.Press(way);
        return Game.stateManager.currentState is MapState map && _diary.Time > _lastStep + Patience ? PointAtNextLevel(map) : [];
    }

    static IEnumerable<float> PointAtNextLevel(MapState map)
    {
        var next = Game.user.levels.Values.Max(static level => level.level);
        return map.locationView.findLabel(next) is { } point ? Mouse.Click(point.localToGlobal(new Point(0, 0))) : [];
    }

    IEnumerable<float> PlayLevel(string place, LevelState level)
    {
        if (Lesson.Message is { } message)
        {
            if (_skipsLessons)
                return Lesson.Skip().Append(1);
            if (!_heard.Contains(message))
            {
                _heard.Add(message);
                return Look(place, $"{place} lesson {_heard.Count}");
            }
            if (Lesson.IsClear)
                return Lesson.Follow().Append(0.7f);
        }
        if (!Board.IsListening(level))
            return [];
        return Board.Moves(level) < 3 ? Move(level)
            : _diary.IsNew(place) ? Move(level).Concat(Look(place))
            : BeCurious(place) ?? Move(level);
    }

    static IEnumerable<float> Move(LevelState level)
    {
        // By the time the player has found a move, a lesson may have begun.
        yield return 0.3f;
        if (!Board.IsListening(level) || Lesson.IsClear)
            yield break;
        foreach (var pause in Board.FollowHint(level))
            yield return pause;
    }
}
