/*
 * Reads one timeline record into a bone timeline and a slot timeline that share name, scale and
 * offset. TimelineFrameReader yields frames in pairs, and initFrames and addFrame spread them over
 * the two lists. Both lists therefore have the same length and matching indices.
 */
using System.IO;
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads timelines, each of which is one of a bone and one of its slot.</summary>
public class TimelineReader(AmfReader reader) : RecordReader<(TransformTimeline bone, SlotTimeline slot)>(reader)
{
    protected override (TransformTimeline bone, SlotTimeline slot) startRead() => (new TransformTimeline(), new SlotTimeline());

    public override (TransformTimeline bone, SlotTimeline slot) readRecord()
    {
        // The check waits for the whole record, as the frames and the name for the message may
        // come in any order. Looking at the bone suffices, because both lists get the same length.
        var timeline = base.readRecord();
        return timeline.bone.frameList.Length > 0
            ? timeline
            : throw new InvalidDataException($"Timeline \"{timeline.bone.name}\" has no frames");
    }

    public override void onKeyFound(string key)
    {
        var (bone, slot) = _data;
        switch (key)
        {
            case A_NAME: bone.name = slot.name = readText(); break;
            case A_SCALE: bone.scale = slot.scale = _reader.readNumber(); break;
            case A_OFFSET: bone.offset = slot.offset = _reader.readNumber(); break;
            case A_PIVOT_X: bone.originPivot.x = _reader.readNumber(); break;
            case A_PIVOT_Y: bone.originPivot.y = _reader.readNumber(); break;
            case FRAME: readList(new TimelineFrameReader(_reader), initFrames, addFrame); break;
            default: base.onKeyFound(key); break;
        }
    }

    /// <summary>
    /// Runs before the first addFrame, which stores by index into these arrays.
    /// </summary>
    void initFrames(int length)
    {
        _data.bone.initFrameArray(length);
        _data.slot.initFrameArray(length);
    }

    void addFrame((TransformFrame bone, SlotFrame slot) frame, int index)
    {
        _data.bone.addFrame(frame.bone, index);
        _data.slot.addFrame(frame.slot, index);
    }
}
