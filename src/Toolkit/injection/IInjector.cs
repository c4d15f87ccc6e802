namespace injection;

/// <summary>Knows which object serves a type, builds it, and fills the marked fields of objects.</summary>
public interface IInjector
{
    /// <summary>Serves what isn't mapped here.</summary>
    IInjector? Parent { get; set; }

    /// <summary>Maps a type to one object of the served class (by default the type itself), built on first request.</summary>
    void MapOne(Type asked, Type? served = null, string name = "");

    /// <summary>Maps a type to a new object for each request.</summary>
    void MapNew(Type asked, Type? served = null, string name = "");

    /// <summary>Maps a type to an object as it is; a sealed mapping can be neither replaced nor removed.</summary>
    void MapValue(Type asked, object value, string name = "", bool seal = false);

    void Unmap(Type asked, string name = "");

    /// <summary>How a type is served, parents included.</summary>
    MappingKind KindOf(Type asked, string name = "");

    /// <summary>The class that serves a type, parents included; null when it is not mapped.</summary>
    Type? getMappingType(Type asked);

    /// <summary>The object that serves a type; an error when it is not mapped.</summary>
    object Get(Type asked, string name = "");

    /// <summary>
    /// Builds and injects an object without mapping it. What is given serves its constructor and fields first; optional
    /// parameters of a constructor are served by nothing else.
    /// </summary>
    object instantiateUnmapped(Type type, params object[] given);

    /// <summary>Fills the marked fields of an object and runs its <see cref="AfterInjectionAttribute"/> methods.</summary>
    void injectInto(object target);

    /// <summary>Reads a class's injection points early, so that its first object costs no more than the next.</summary>
    void Prepare(Type type);

    /// <summary>
    /// Tears the children down, runs the tear-down methods of every object it injected, the last injected first, cancels
    /// their delayed calls and tweens, and forgets its mappings. The parent still serves it, for callbacks that come late.
    /// </summary>
    void TearDown();
}
