namespace Platform;

/// <summary>The scripts that take part in frames. Each call has its own guard, so one that fails never stops the others.</summary>
public static class Scripts
{
    static readonly List<Script> _waiting = [];
    static readonly List<Script> _running = [];
    static readonly Dictionary<Type, bool> _takesPart = [];
    static bool _someDropped;

    /// <summary>Told of every exception that a script call let through.</summary>
    public static event Action<Exception>? Failed;

    /// <summary>Leaves out all further frame calls until it is cleared, for a scene that is about to be replaced.</summary>
    public static bool Halted { get; set; }

    /// <summary>Begins the scripts that were added since the last call, and those added while it runs.</summary>
    public static void Begin()
    {
        if (_someDropped)
        {
            _waiting.RemoveAll(static s => s.Node.Removed);
            _running.RemoveAll(static s => s.Node.Removed);
            _someDropped = false;
        }
        for (var i = 0; i < _waiting.Count && !Halted; i++)
        {
            var script = _waiting[i];
            if (!IsOn(script))
                continue;
            _waiting.RemoveAt(i--);
            _running.Insert(PlaceFor(script), script);
            Call(script, static s => s.Begun());
        }
    }

    public static void EachFrame() => CallAll(static s => s.EachFrame());

    public static void AfterFrame() => CallAll(static s => s.AfterFrame());

    internal static void Join(Script script)
    {
        Call(script, static s => s.Woken());
        if (TakesPart(script.GetType()))
            _waiting.Add(script);
    }

    internal static void Drop(Script script)
    {
        _someDropped = true;
        Call(script, static s => s.Dropped());
    }

    static void CallAll(Action<Script> call)
    {
        for (var i = 0; i < _running.Count && !Halted; i++)
        {
            if (IsOn(_running[i]))
                Call(_running[i], call);
        }
    }

    static void Call(Script script, Action<Script> call)
    {
        var place = FrameTimes.Enter(script);
        try
        {
            call(script);
        }
        catch (Exception e)
        {
            Failed?.Invoke(e);
        }
        FrameTimes.Leave(place);
    }

    static bool IsOn(Script script) => script.Enabled && !script.Node.Removed && script.Node.ShownInTree;

    static int PlaceFor(Script script)
    {
        var place = _running.Count;
        while (place > 0 && _running[place - 1].Turn > script.Turn)
            place--;
        return place;
    }

    /// <summary>Thousands of scripts only hold something; the lists keep those that have work in a frame.</summary>
    static bool TakesPart(Type type)
    {
        if (_takesPart.TryGetValue(type, out var known))
            return known;
        return _takesPart[type] = Overrides(nameof(Script.Begun)) || Overrides(nameof(Script.EachFrame)) || Overrides(nameof(Script.AfterFrame));

        bool Overrides(string method) => type.GetMethod(method, Type.EmptyTypes)!.DeclaringType != typeof(Script);
    }
}
