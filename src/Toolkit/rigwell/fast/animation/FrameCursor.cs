using rigwell.objects;

namespace rigwell.fast.animation;

/// <summary>Finds the key frames that an animation reaches, also when it passes several at once.</summary>
struct FrameCursor()
{
    /// <summary>The key frame in force; -1 before the first.</summary>
    public int index = -1;

    int _position;
    int _duration;
    int _time;
    int _lastTime;
    int _steps;

    /// <param name="lastTime">Going back from there passes all frames; int.MinValue to look only at where the time lies.</param>
    public void moveTo(int time, int lastTime)
    {
        (_time, _lastTime) = (time, lastTime);
        _steps = 0;
    }

    /// <summary>Goes on to the next frame on the way, at most once around. False when there is none.</summary>
    /// <param name="isComplete">Whether the way ends with the last frame.</param>
    public bool next(Frame[] frames, bool isComplete)
    {
        if (_steps++ >= frames.Length)
            return false;
        if (index >= 0)
        {
            if (_time >= _position && _time < _position + _duration && _time >= _lastTime)
                return false;
            _lastTime = _time;
            if (isComplete && index + 1 >= frames.Length)
                return false;
        }
        index = (index + 1) % frames.Length;
        (_position, _duration) = (frames[index].position, frames[index].duration);
        return true;
    }

    /// <summary>How much of the present frame has passed, from 0 to 1.</summary>
    public readonly float progress => _duration > 0 ? (float)(_time - _position) / _duration : 0;
}
