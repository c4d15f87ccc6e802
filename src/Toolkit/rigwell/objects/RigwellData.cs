/*
 * Keeps armatures in a list, in the order they were added, and displays in a dictionary by name.
 * The two are filled and emptied separately; dispose alone clears both.
 */
using vantex.errors;

namespace rigwell.objects;

/// <summary>The armatures of one skeleton file.</summary>
public class RigwellData
{
    public string? name;
    public bool isGlobalData;

    protected readonly List<ArmatureData> _armatureDataList = [];
    protected readonly Dictionary<string, DisplayData> _displayDataDictionary = [];

    /// <summary>
    /// The list itself, not a copy: what a caller adds here skips the checks of addArmatureData.
    /// </summary>
    public virtual List<ArmatureData> armatureDataList => _armatureDataList;

    /// <param name="name">None or empty for the first armature.</param>
    public virtual ArmatureData? getArmatureDataByName(string? name) =>
        string.IsNullOrEmpty(name)
            ? _armatureDataList.FirstOrDefault()
            : _armatureDataList.FindLast(armature => armature.name == name);

    public virtual void addArmatureData(ArmatureData armature)
    {
        // Throws before the list changes, so a refused armature leaves it as it was.
        if (armature == null || _armatureDataList.Contains(armature))
            throw new ArgumentError();
        _armatureDataList.Add(armature);
    }

    public virtual void removeArmatureData(ArmatureData armature) => _armatureDataList.Remove(armature);

    /// <summary>
    /// Takes out each armature of that name, while the lookup by name gives just the last one.
    /// </summary>
    public virtual void removeArmatureDataByName(string name) => _armatureDataList.RemoveAll(armature => armature.name == name);

    public virtual DisplayData? getDisplayDataByName(string name) => _displayDataDictionary.GetValueOrDefault(name);

    /// <summary>
    /// A display whose name is already known replaces the earlier one.
    /// </summary>
    public virtual void addDisplayData(DisplayData display) => _displayDataDictionary[display.name] = display;

    public virtual void removeDisplayDataByName(string name) => _displayDataDictionary.Remove(name);

    public virtual void removeAllDisplayData() => _displayDataDictionary.Clear();

    public virtual void dispose()
    {
        // Has to come before the list is emptied, or the armatures could no longer be reached.
        _armatureDataList.ForEach(armature => armature.dispose());
        _armatureDataList.Clear();
        _displayDataDictionary.Clear();
    }
}
