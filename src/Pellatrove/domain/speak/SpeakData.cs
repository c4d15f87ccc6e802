/*
 * Reads one scene of speech from a config record and writes its lines and dishes back to JSON. The
 * id, location and group come from the record itself, the lines and dishes from its nested "data"
 * record.
 */
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.speak;

/// <summary>A scene of speech at a location.</summary>
public class SpeakData
{
    public const int DISH_COUNT = 120;

    public int id;
    public int location;

    /// <summary>The group of players that sees it, 0 for all.</summary>
    public int testAB;

    public List<object?>? dishs = [];
    public List<QueueSpeakItem> queueSpeak = [];

    public virtual void parse(ValueMap data)
    {
        id = data.integer("id");
        location = data.integer("location");
        testAB = data.integer("testAB");
        if (ConfigValues.record(data, "data") is not { } scene) return;
        // Without the key the empty list stays; with it the list is replaced, possibly by null.
        if (scene.ContainsKey("dishs")) dishs = ConfigValues.list(scene, "dishs");
        // Lines are added to those already there, so each record needs a fresh object.
        foreach (var line in ConfigValues.list(scene, "speak") ?? [])
            queueSpeak.Add(QueueSpeakItem.parse(ConfigValues.record(line)));
    }

    public virtual string? speakDataJson() =>
        JsonExtension.toJson(new ValueMap { ["speak"] = queueSpeak.ConvertAll<object?>(static line => line.toHash()), ["dishs"] = dishs });

    public virtual bool availableGroup(int group) => testAB == 0 || testAB == group;
}
