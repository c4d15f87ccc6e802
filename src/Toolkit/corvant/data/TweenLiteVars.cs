using Marrish.Qarvel;
using Platform;

namespace corvant.data;

/// <summary>Says what a tween does; every setter returns the builder. A tween made from it doesn't see later changes.</summary>
public class TweenLiteVars
{
    protected int _repeat;
    protected bool _yoyo;
    protected TweenSettings _prms = QarvelPrmsPool.getFromPool();

    public TweenLiteVars(object? prm = null)
    {
    }

    /// <summary>Moves a public number of the target (float, double or int) to this value.</summary>
    public TweenLiteVars prop(string property, float value)
    {
        _prms.Property(property, value);
        return this;
    }

    public TweenLiteVars prop(string property, int value)
    {
        _prms.Property(property, value);
        return this;
    }

    /// <summary>Moves both scales of a display object to this value.</summary>
    public TweenLiteVars scale(float value) => prop("scaleX", value).prop("scaleY", value);

    /// <param name="ease">A value of one of the classes in <see cref="corvant.easing"/>.</param>
    public TweenLiteVars ease(object ease)
    {
        _prms.Ease = ease is int value ? value : throw new InvalidCastException($"{ease ?? "null"} is no ease.");
        return this;
    }

    /// <summary>Seconds before the motion starts; 0 leaves an earlier delay as it is.</summary>
    public TweenLiteVars delay(double delay)
    {
        if (delay != 0)
            _prms.Delay = (float)delay;
        return this;
    }

    /// <summary>Has no effect, as the two that follow.</summary>
    public TweenLiteVars bezier(object? path) => this;

    public TweenLiteVars orientToBezier() => this;

    public TweenLiteVars immediateRender(bool flag) => this;

    public TweenLiteVars onStart(Action func)
    {
        _prms.OnStart = func;
        return this;
    }

    public TweenLiteVars onStartWParams<T>(Action<T> func, T prms)
    {
        (_prms.OnStartWith, _prms.StartParameter) = (p => func((T)p), prms);
        return this;
    }

    /// <summary>Runs after the last loop, and then the one with a parameter does not.</summary>
    public TweenLiteVars onComplete(Action func)
    {
        _prms.OnComplete = func;
        return this;
    }

    public TweenLiteVars onCompleteWParams<T>(Action<T> func, T prms)
    {
        (_prms.OnCompleteWith, _prms.CompleteParameter) = (p => func((T)p), prms);
        return this;
    }

    public TweenSettings GetTweenParams()
    {
        _prms.Loops = _repeat + 1;
        _prms.Yoyo = _yoyo;
        return _prms;
    }
}
