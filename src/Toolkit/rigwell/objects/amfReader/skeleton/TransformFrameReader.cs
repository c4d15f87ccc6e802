/*
 * Reads the frames that belong to the animation itself and not to a bone's timeline, so each
 * record gives a single TransformFrame without a slot frame. Durations stay in thousandths of a
 * frame until FrameTimes converts them.
 */
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads the key frames of an animation's own list.</summary>
public class TransformFrameReader(AmfReader reader) : FrameReader<TransformFrame>(reader)
{
    /// <summary>
    /// A frame without a duration lasts one frame, which is 1000 thousandths, or 42 milliseconds at
    /// 24 frames a second.
    /// </summary>
    protected override TransformFrame startRead() => new() { duration = 1000, tweenScale = true };

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_DURATION: _data.duration = readDuration(); break;
            case A_ACTION: _data.action = readTextOrNull(); break;
            case A_EVENT: _data.@event = readTextOrNull(); break;
            case A_SOUND: _data.sound = readTextOrNull(); break;
            // Whatever its name says: true is shown.
            case A_HIDE: _data.visible = readFlag(); break;
            case A_TWEEN_EASING: _data.tweenEasing = _reader.readNumber(); break;
            case A_TWEEN_ROTATE: _data.tweenRotate = _reader.readIntNumber(); break;
            case A_TWEEN_SCALE: _data.tweenScale = readFlag(); break;
            // Fills the frame's existing objects, so nothing is returned or assigned.
            case TRANSFORM: _transforms.readInto(_data.transform, _data.pivot); break;
            case A_SCALE_X_OFFSET: _data.scaleOffset.x = _reader.readNumber(); break;
            case A_SCALE_Y_OFFSET: _data.scaleOffset.y = _reader.readNumber(); break;
            default: base.onKeyFound(key); break;
        }
    }
}
