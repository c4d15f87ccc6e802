using quorlin;
using quorlin.display;

namespace pellatrove.preloader;

/// <summary>A bar that runs after its value, and never back except to the beginning.</summary>
public abstract class BaseQuorlinProgressBar : DisplayObjectContainer, IAnimatable
{
    /// <summary>The speed of the bar, where 1 is its whole length.</summary>
    public static float PERCENTS_PER_SECOND = 25;

    /// <summary>What is shown, and where it goes: from 0 to 1.</summary>
    protected double _progress, _newProgress;

    protected BaseQuorlinProgressBar()
    {
        name = "ProgressBar";
        Quorlin.current!.juggler.add(this);
    }

    /// <summary>Reads what is shown. A value below that is ignored, unless it is 0.</summary>
    public virtual double progress
    {
        get => _progress;
        set
        {
            var target = Math.Clamp(value, 0, 1);
            if (target == 0 || target >= _progress) _newProgress = target;
        }
    }

    /// <param name="room">Where the bar would be wider, it is made smaller: its ends must be seen.</param>
    public void fit(float scale, double room)
    {
        scaleX = scaleY = 1;
        scaleX = scaleY = (float)Math.Min(scale, room / width);
    }

    public virtual void advanceTime(float time)
    {
        if (_progress == _newProgress) return;

        _progress = Math.Min(_progress + time * PERCENTS_PER_SECOND, _newProgress);
        updateProgress();
    }

    /// <summary>Draws the bar anew.</summary>
    public abstract void updateProgress();

    /// <summary>Makes the font of the bar ready.</summary>
    public virtual void checkFont() { }

    public override void dispose()
    {
        base.dispose();
        Quorlin.current?.juggler.remove(this);
    }
}
