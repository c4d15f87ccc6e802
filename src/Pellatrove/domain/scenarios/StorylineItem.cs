using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.scenarios;

/// <summary>A story text tied to the beginning or the end of a level.</summary>
public class StorylineItem
{
    public int level;

    /// <summary>The name of the text.</summary>
    public string? text;

    /// <summary>One of the <see cref="ScenarioProcessor"/>'s triggers.</summary>
    public string? trigger;

    public string? taskId;
    public string? title;
    public string? personage;

    public virtual void parse(ValueMap data)
    {
        level = ValueForm.leadingInteger(data["level"]);
        text = data.text("translationId");
        trigger = data.text("trigger");
        if (ConfigValues.record(data, "data") is not { } details) return;
        taskId = details.text("taskId");
        title = details.text("title");
        personage = details.text("personage");
    }
}
