using System.Globalization;

namespace Platform;

/// <summary>A player on paper: what is done before which frame.</summary>
/// <remarks>
/// One action a line, after the frame's number: <c>move x y</c>, <c>press x y</c>, <c>release x y</c>, <c>click x y</c>, <c>wheel notches</c>,
/// <c>key Escape</c>, <c>text what to type</c>, <c>resize width height</c>. Empty lines and those that begin with # are left out.
/// </remarks>
public sealed class InputScript
{
    readonly List<(int Frame, Action Act)> _actions = [];
    int _next;

    /// <exception cref="FormatException">Names the line that can't be understood.</exception>
    public static InputScript Parse(string[] lines)
    {
        var script = new InputScript();
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].Trim();
            if (line == "" || line[0] == '#')
                continue;
            try
            {
                script.Add(line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries));
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException or ArgumentException)
            {
                throw new FormatException($"line {i + 1}, \"{line}\", can't be understood.", e);
            }
        }
        script._actions.Sort(static (a, b) => a.Frame.CompareTo(b.Frame));
        return script;
    }

    internal void Play(int frame)
    {
        for (; _next < _actions.Count && _actions[_next].Frame <= frame; _next++)
            _actions[_next].Act();
    }

    void Add(string[] words)
    {
        var rest = words.Length > 2 ? words[2] : "";
        var frame = int.Parse(words[0], CultureInfo.InvariantCulture);
        switch (words[1])
        {
            case "text":
                _actions.Add((frame, () => Host.Type(rest)));
                break;
            case "key":
                var key = Enum.Parse<Key>(rest, ignoreCase: true);
                _actions.Add((frame, () => Host.Press(key)));
                break;
            case "wheel":
                var notches = float.Parse(rest, CultureInfo.InvariantCulture);
                _actions.Add((frame, () => Host.Turn(notches)));
                break;
            default:
                AddPlace(frame, words[1], rest.Split(' ', StringSplitOptions.RemoveEmptyEntries));
                break;
        }
    }

    void AddPlace(int frame, string action, string[] numbers)
    {
        var x = int.Parse(numbers[0], CultureInfo.InvariantCulture);
        var y = int.Parse(numbers[1], CultureInfo.InvariantCulture);
        _actions.Add((frame, action switch
        {
            "move" => () => InputQueue.Add(new(InputKind.Move, new Vec2(x, y))),
            "press" => () => Host.Point(x, y, true),
            "release" => () => Host.Point(x, y, false),
            "click" => () => Click(x, y),
            "resize" => () => Host.Resize(x, y),
            _ => throw new FormatException(),
        }));
    }

    static void Click(int x, int y)
    {
        Host.Point(x, y, true);
        Host.Point(x, y, false);
    }
}
