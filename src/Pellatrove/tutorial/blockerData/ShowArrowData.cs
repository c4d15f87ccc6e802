using pellatrove.domain.tutorial;
using quorlin.display;

namespace pellatrove.tutorial.blockerData;

/// <summary>An arrow of a lesson, and the thing that it points at.</summary>
public record ShowArrowData(TutorialActionArrowData arrowData, DisplayObject? target = null);
