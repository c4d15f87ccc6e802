/*
 * Reads one key frame record into two objects at once, a TransformFrame for the bone and a
 * SlotFrame for its slot. Members that concern both, such as duration and easing, are written to
 * both, the rest to the one that has them. TimelineReader then puts the two at the same index of
 * their timelines, which FrameTimes relies on when it pairs them.
 */
using System.IO;
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads the key frames of a timeline, each of which is one of a bone and one of its slot.</summary>
public class TimelineFrameReader(AmfReader reader) : FrameReader<(TransformFrame bone, SlotFrame slot)>(reader)
{
    /// <summary>Far more than any slot has.</summary>
    const int MAX_DISPLAY_INDEX = 999;

    readonly ColorTransformReader _colors = new(reader);

    /// <summary>
    /// Scale is tweened unless the file says otherwise.
    /// </summary>
    protected override (TransformFrame bone, SlotFrame slot) startRead() =>
        (new TransformFrame { tweenScale = true }, new SlotFrame());

    public override void onKeyFound(string key)
    {
        // The tuple holds references, so writing through these locals changes the frames in _data.
        var (bone, slot) = _data;
        switch (key)
        {
            // Still thousandths of a frame; FrameTimes makes milliseconds of both.
            case A_DURATION: bone.duration = slot.duration = readDuration(); break;
            case A_ACTION: bone.action = slot.action = readTextOrNull(); break;
            case A_EVENT: bone.@event = slot.@event = readTextOrNull(); break;
            case A_SOUND: bone.sound = slot.sound = readTextOrNull(); break;
            // Whatever its name says: true is shown.
            case A_HIDE: bone.visible = slot.visible = parseDBBoolean(readTextOrNull()); break;
            case A_TWEEN_EASING: bone.tweenEasing = slot.tweenEasing = _reader.readNumber(); break;
            case A_TWEEN_ROTATE: bone.tweenRotate = _reader.readIntNumber(); break;
            case A_TWEEN_SCALE: bone.tweenScale = readFlag(); break;
            case A_DISPLAY_INDEX: slot.displayIndex = readDisplayIndex(); break;
            case A_Z_ORDER: slot.zOrder = _reader.readIntNumber(); break;
            case TRANSFORM: _transforms.readInto(bone.transform, bone.pivot); break;
            case COLOR_TRANSFORM: slot.color = _colors.readRecord(); break;
            case A_SCALE_X_OFFSET: bone.scaleOffset.x = _reader.readNumber(); break;
            case A_SCALE_Y_OFFSET: bone.scaleOffset.y = _reader.readNumber(); break;
            default: base.onKeyFound(key); break;
        }
    }

    /// <summary>
    /// Only the upper end is checked: 999 passes and 1000 throws. Negative values pass too, since
    /// FrameTimes takes them to mean that nothing is shown.
    /// </summary>
    int readDisplayIndex() => _reader.readIntNumber() is <= MAX_DISPLAY_INDEX and var index
        ? index
        : throw new InvalidDataException($"A display index above {MAX_DISPLAY_INDEX}");
}
