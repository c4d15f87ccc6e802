/*
 * Reads an animation's settings, its own frames and its timelines. Each entry of the timeline list
 * gives a pair, one timeline for the bone and one for its slot, and both go into the same
 * AnimationData.
 */
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads animations.</summary>
public class AnimationReader(AmfReader reader) : RecordReader<AnimationData>(reader)
{
    /// <summary>
    /// These hold when the file leaves the keys out; the 1000 is set as it is, without passing
    /// through toThousandths.
    /// </summary>
    protected override AnimationData startRead() => new() { duration = 1000, playTimes = 1 };

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_NAME: _data.name = readText(); break;
            // Must be an AMF integer; readIntNumber throws on a double.
            case A_DURATION: _data.duration = TransformFrameReader.toThousandths(_reader.readIntNumber()); break;
            case A_FADE_IN_TIME: _data.fadeTime = _reader.readNumber(); break;
            case A_LOOP: _data.playTimes = _reader.readIntNumber(); break;
            case A_SCALE: _data.scale = _reader.readNumber(); break;
            case A_TWEEN_EASING: _data.tweenEasing = _reader.readNumber(); break;
            case A_AUTO_TWEEN: _data.autoTween = readFlag(); break;
            case FRAME: readList(new TransformFrameReader(_reader), _data.initFrameArray, _data.addFrame); break;
            case TIMELINE: readTimelines(); break;
            // Unknown members still have to be read, or the next key would be sought in the middle
            // of a value.
            default: base.onKeyFound(key); break;
        }
    }

    void readTimelines()
    {
        foreach (var (bone, slot) in readList(new TimelineReader(_reader)))
        {
            _data.addTimeline(bone);
            _data.addSlotTimeline(slot);
        }
    }
}
