using System.Text.RegularExpressions;
using pellatrove.domain;
using pellatrove.state;

namespace com.morvane.pellatrove.analytics;

/// <summary>Takes the text of an error apart, so that equal ones are counted together.</summary>
public partial class AmplitudeErrorParams
{
    const string ARROW = "=>", EXCEPTION = "[Exception... \"", STACK = "stackTrace:";

    protected string _message;
    protected string _details = "";
    protected string _type = "";
    protected int _level;

    public AmplitudeErrorParams(string message)
    {
        _message = message;
        parse(message);
        checkPlace();
    }

    public virtual string message => _message;
    public virtual string details => _details;
    public virtual string type => _type;

    /// <summary>Where it happened, 0 outside a level.</summary>
    public virtual int level => _level;

    public virtual void checkPlace()
    {
        var repository = Repository.getInstance();
        _level = StateManager.LEVEL.Contains(repository.currentStateName) ? repository.currentLevel : 0;
    }

    public virtual void parse(string message)
    {
        if (message.Contains(ARROW))
        {
            var pieces = message.Split(ARROW);
            _type = pieces[0].Trim().Split('#')[0];
            _details = longNumber().Replace(levelNumber().Replace(pieces[1].Trim(), "level X"), "Y");
        }
        else if (message.StartsWith(EXCEPTION, StringComparison.Ordinal))
        {
            _type = message[EXCEPTION.Length..].Split('"')[0];
        }
        else
        {
            var line = message.Split('\r', '\n')[0];
            parseLine(line.Contains(STACK) ? line.Split(STACK)[1] : line);
        }
    }

    void parseLine(string line)
    {
        var parts = line.Split(':');
        if (parts.Length == 1)
        {
            _type = line;
            return;
        }
        _type = parts[0].Trim();
        _details = parts[1].Trim();
        if (_details.EndsWith('{')) _details = _details[..^1].Trim();
    }

    [GeneratedRegex("level [0-9]+")]
    private static partial Regex levelNumber();

    [GeneratedRegex("[0-9]{10,20}")]
    private static partial Regex longNumber();
}
