/*
 * Defines a closed set of transitions: the constructor is private, so the instances made here are
 * shared by all callers, and getByName finds them by name.
 */
namespace pellatrove.domain;

/// <summary>How the map shows that the player goes on to a new location.</summary>
public class Transition
{
    public static readonly Transition NONE = new("none");
    public static readonly Transition GRANNY = new("granny", showGranny: true);
    public static readonly Transition SUB = new("sub", showGranny: true, isTransport: true);
    public static readonly Transition TRAIN = new("train", showGranny: true, isTransport: true);
    public static readonly Transition BLEEP = new("bleep", showGranny: true, isTransport: true);
    public static readonly Transition CAR = new("car", showGranny: true, isTransport: true);

    /// <summary>
    /// Static fields are set in textual order, so this must stay below the ones it lists, or it
    /// would hold nulls.
    /// </summary>
    public static readonly List<Transition> LIST = [NONE, GRANNY, SUB, TRAIN, BLEEP, CAR];

    public readonly string name;
    public readonly bool showGranny;
    public readonly bool isTransport;

    Transition(string name, bool showGranny = false, bool isTransport = false) =>
        (this.name, this.showGranny, this.isTransport) = (name, showGranny, isTransport);

    /// <summary>
    /// Case matters. Null or an unknown name gives null, not NONE.
    /// </summary>
    public static Transition? getByName(string? name) => LIST.Find(transition => transition.name == name);
}
