namespace pellatrove.dataSourcesObjs;

/// <summary>One listed stone.</summary>
/// <param name="type">The name of its kind, with "_l" and a number when it has a level of its own.</param>
public record DropStoneItem(string type, int order)
{
    /// <summary>The name of its effect, or "mark" for a stone that a goal wants.</summary>
    public string? effect;
}
