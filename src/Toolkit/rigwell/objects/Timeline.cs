/*
 * Keeps key frames in an array that initFrameArray sizes and addFrame fills by index. Subclasses
 * add what a bone or a slot needs.
 */
using vantex.errors;

namespace rigwell.objects;

/// <summary>Key frames, one after another.</summary>
public class Timeline
{
    /// <summary>In milliseconds.</summary>
    public int duration;

    public float scale = 1;
    protected Frame[] _frameList = [];

    public virtual Frame[] frameList => _frameList;

    public virtual void initFrameArray(int length) => _frameList = new Frame[length];

    public virtual void addFrame(Frame frame, int index) => _frameList[index] = frame ?? throw new ArgumentError();

    public virtual void dispose()
    {
        // Calls every place, so none may still be empty.
        for (var i = _frameList.Length - 1; i >= 0; i--)
            _frameList[i].dispose();
        _frameList = [];
    }
}
