using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.speak;

/// <summary>One line of a scene of speech.</summary>
/// <param name="type">Who speaks: one of the constants.</param>
/// <param name="textId">The name of the text.</param>
public record QueueSpeakItem(int type, int subType, string? textId, int delay)
{
    public const int GRANNY = 1;
    public const int CAT = 2;

    public static QueueSpeakItem parse(ValueMap data) =>
        new(data.integer("type"), data.integer("subType"), data.text("textId"), data.integer("delay"));

    public virtual ValueMap toHash() => new() { ["type"] = type, ["subType"] = subType, ["textId"] = textId, ["delay"] = delay };
}
