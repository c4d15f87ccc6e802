namespace corvant.data;

/// <summary>Tween parameters with repeats. Set these two first: the other setters return the plain builder.</summary>
public class TweenMaxVars : TweenLiteVars
{
    /// <summary>Plays this many times more.</summary>
    public TweenMaxVars repeat(int count)
    {
        _repeat = count;
        return this;
    }

    /// <summary>Every second play runs backwards.</summary>
    public TweenMaxVars yoyo(bool flag)
    {
        _yoyo = flag;
        return this;
    }
}
