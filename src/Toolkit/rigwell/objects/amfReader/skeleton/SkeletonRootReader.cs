/*
 * Reads the file's armatures, frame rate and global flag, and finishes the armatures only when the
 * whole record is in. The keys may come in any order, so the frame rate can't be applied while
 * armatures are being read. For each armature, countNested first rejects endless nesting, then
 * FrameTimes converts its times and transforms.
 */
using System.IO;
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads a whole skeleton file.</summary>
public class SkeletonRootReader(AmfReader reader) : RecordReader<RigwellData>(reader)
{
    /// <summary>How many armatures one may show, and they in turn.</summary>
    const int MAX_NESTED = 250;

    /// <summary>
    /// Finished counts only, so an armature still being counted isn't found here and a cycle runs
    /// on to the depth limit.
    /// </summary>
    readonly Dictionary<ArmatureData, int> _nested = [];
    int _frameRate;
    bool _isGlobal = true;

    protected override RigwellData startRead() => new();

    public override RigwellData readRecord()
    {
        var skeleton = base.readRecord();
        if (_frameRate <= 0)
            throw new InvalidDataException($"Skeleton \"{skeleton.name}\" needs a frame rate above 0");
        foreach (var armature in skeleton.armatureDataList)
        {
            countNested(armature, 0);
            FrameTimes.applyFrameRate(armature, _frameRate, _isGlobal);
        }
        return skeleton;
    }

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case ARMATURE: readList(new ArmatureReader(_reader)).ForEach(_data.addArmatureData); break;
            case A_FRAME_RATE: _frameRate = _reader.readIntNumber(); break;
            // Only an int or double zero turns this off; without the key it stays true.
            case A_IS_GLOBAL: _isGlobal = _reader.read() is not (0 or 0.0); break;
            case A_NAME: _data.name = readText(); break;
            default: base.onKeyFound(key); break;
        }
    }

    /// <summary>An armature that shows itself, perhaps through others, could never be built.</summary>
    int countNested(ArmatureData armature, int depth)
    {
        if (_nested.TryGetValue(armature, out var known))
            return known;
        var count = depth;
        // Counts each showing: if A shows B twice and B shows C once, B has 1 and A has 2 * (1 +
        // 1) = 4. An armature that shows itself goes down to depth 251, where the depth itself
        // becomes the count and fails the check below.
        if (depth <= MAX_NESTED)
            count = shownBy(armature).Sum(shown => 1 + countNested(shown, depth + 1));
        if (count > MAX_NESTED)
            throw new InvalidDataException($"Armature \"{armature.name}\" shows itself, or more than {MAX_NESTED} others");
        return _nested[armature] = count;
    }

    IEnumerable<ArmatureData> shownBy(ArmatureData armature) =>
        from skin in armature.skinDataList
        from slot in skin.slotDataList
        from display in slot.displayDataList
        where display.type == DisplayData.ARMATURE
        let shown = _data.getArmatureDataByName(display.name)
        where shown != null
        select shown;
}
