using System.Collections.Generic;

namespace pellatrove.domain.tutorial;

/// <summary>The script of all lessons.</summary>
[NotBuiltYet]
public class TutorialConfig(List<object?>? data = null)
{
    /// <summary>As the configuration has them.</summary>
    public List<object?> listData { get; } = data ?? [];
}
