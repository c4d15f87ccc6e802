using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>A lesson of the script.</summary>
public class TutorialData(int step = 0, int testAB = 0, int level = 0, int enable = 0, TutorialStepData? stepData = null)
    : ITutorialRecord
{
    public int id;

    /// <summary>For a lesson about a new bonus location: the location's number.</summary>
    public int step = step;

    /// <summary>Only lessons above 0 are given.</summary>
    public int enable = enable;

    /// <summary>The group of its texts.</summary>
    public int testAB = testAB;

    /// <summary>The level to which the lesson belongs. Its kind decides what that means.</summary>
    public int level = level;

    public TutorialStepData stepData = stepData ?? new TutorialStepData();

    public TutorialData() : this(0) { }

    public virtual void parse(ValueMap map)
    {
        id = map.integer("id");
        step = map.integer("step");
        enable = map.integer("enable");
        testAB = map.integer("testAB");
        level = map.integer("level");
        stepData.parse(map.part("data"));
    }
}
