namespace rigwell.utils;

/// <summary>The bones, slots and displays that a choice of animations uses.</summary>
public class PartialAnimationData
{
    /// <summary>How many names <see cref="avaliableDisplayObject"/> has.</summary>
    public int bonesCount;

    /// <summary>Displays over all animations. One that two of them use counts twice.</summary>
    public int totalObjectCount;

    /// <summary>For each bone, by name, which displays of its slot are used; none of a bone that only carries others.</summary>
    public readonly Dictionary<string, List<bool>> avaliableDisplayObject = [];

    public void add(string name, List<bool> used)
    {
        totalObjectCount += count(used);
        if (!avaliableDisplayObject.TryGetValue(name, out var all))
        {
            avaliableDisplayObject[name] = [.. used];
            bonesCount++;
            return;
        }
        for (var i = 0; i < used.Count; i++)
        {
            if (i == all.Count)
                all.Add(false);
            all[i] |= used[i];
        }
    }

    public static int count(List<bool> used) => used.FindAll(isUsed => isUsed).Count;
}
