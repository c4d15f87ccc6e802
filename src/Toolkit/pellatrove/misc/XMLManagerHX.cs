using vantex.events;

namespace pellatrove.misc;

/// <summary>A plain dispatcher under the name that older code knows.</summary>
public class XMLManagerHX(IEventDispatcher? target = null) : EventDispatcher(target);
