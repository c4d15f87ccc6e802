using System.Collections.Generic;

namespace pellatrove.domain.scenarios;

/// <summary>Knows the scenes of the story.</summary>
[NotBuiltYet]
public class ScenarioProcessor
{
    /// <summary>Those of a location.</summary>
    public virtual List<StorylineItem>? getStoryLine(int location) => null;

    /// <summary>The scene after a won level.</summary>
    public virtual StorylineItem? getLevelCompleteScenario(int level) => null;

    /// <summary>The scene before a level.</summary>
    public virtual StorylineItem? getLevelSelectScenario(int level) => null;
}
