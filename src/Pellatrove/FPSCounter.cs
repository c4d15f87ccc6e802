using pellatrove.domain.singleton;
using quorlin;

namespace pellatrove;

/// <summary>Measures how smoothly the game runs, for the reports about it.</summary>
public class FPSCounter : ISingleton, IAnimatable
{
    /// <summary>Stands for the first second, in which little can be measured.</summary>
    const int EXPECTED = 60;

    static FPSCounter? _instance;

    protected int _frames, _seconds;
    protected float _timer;
    protected float _avgFpsAccumulator, _autoPlayFpsAccumulator;
    protected int _avgFpsProbeCount, _autoPlayProbeCount;
    protected bool _autoPlay;

    public FPSCounter()
    {
        SingletonManager.getInstance().addSingleton(this);
        reset();
    }

    public static FPSCounter getInstance() => _instance ??= new FPSCounter();

    /// <summary>A won level plays itself out, which is measured also by itself until the next <see cref="reset"/>.</summary>
    public virtual bool autoPlay { set => _autoPlay = value; }

    public virtual double fps => (double)_frames / _seconds;
    public virtual double avgFps => (double)_avgFpsAccumulator / _avgFpsProbeCount;
    public virtual int seconds => _seconds;
    public virtual int autoPlayFps => (int)(_autoPlayFpsAccumulator / _autoPlayProbeCount);
    public virtual int autoPlaySeconds => _autoPlayProbeCount;

    public virtual void init() => Quorlin.current?.juggler.add(this);

    public virtual void destroy()
    {
        Quorlin.current?.juggler.remove(this);
        _instance = null;
    }

    public virtual void reset()
    {
        (_frames, _seconds, _timer) = (EXPECTED, 1, 0);
        _avgFpsAccumulator = _autoPlayFpsAccumulator = EXPECTED;
        _avgFpsProbeCount = _autoPlayProbeCount = 1;
        _autoPlay = false;
    }

    public virtual void advanceTime(float time)
    {
        _frames++;
        _timer += time;
        if (_timer <= 1) return;

        _timer--;
        _seconds++;
        _avgFpsProbeCount++;
        _avgFpsAccumulator += (float)fps;
        if (!_autoPlay) return;
        _autoPlayProbeCount++;
        _autoPlayFpsAccumulator += (float)fps;
    }
}
