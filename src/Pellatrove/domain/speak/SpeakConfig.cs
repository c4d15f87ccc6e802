/*
 * Turns a list of config records into SpeakData scenes, kept in the order of the data; parseData
 * adds to the list, so a second call keeps the earlier scenes.
 */
namespace pellatrove.domain.speak;

/// <summary>The scenes of speech at all locations.</summary>
public class SpeakConfig
{
    public List<SpeakData> listData = [];

    public SpeakConfig(List<object?>? data = null)
    {
        if (data != null) parseData(data);
    }

    public virtual void parseData(List<object?> data)
    {
        foreach (var element in data)
        {
            var scene = new SpeakData();
            scene.parse(ConfigValues.record(element));
            listData.Add(scene);
        }
    }
}
