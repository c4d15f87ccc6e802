/*
 * Describes a slot and keeps its displays in an array. initArray sets the length, then each
 * addDisplayData fills the next place. Lookups by name need the array to be full.
 */
using vantex.errors;

namespace rigwell.objects;

/// <summary>A place on a bone where one of several displays is shown.</summary>
public class SlotData
{
    public string name = "";

    /// <summary>The bone that it hangs on.</summary>
    public string parent = "";

    public int zOrder;
    public string? blendMode;
    public int displayIndex;

    protected int _currentArrayIndex;
    protected DisplayData[] _displayDataList = [];

    public virtual DisplayData[] displayDataList => _displayDataList;

    public virtual void initArray(int length)
    {
        _displayDataList = new DisplayData[length];
        _currentArrayIndex = 0;
    }

    /// <summary>
    /// The cursor gives the place, so one display more than initArray allowed for throws.
    /// </summary>
    public virtual void addDisplayData(DisplayData display) =>
        _displayDataList[_currentArrayIndex++] = display ?? throw new ArgumentError();

    public virtual DisplayData? getDisplayData(string name) => Array.FindLast(_displayDataList, display => display.name == name);

    /// <summary>
    /// Leaves the cursor alone; initArray must run before displays are added again.
    /// </summary>
    public virtual void dispose() => _displayDataList = [];
}
