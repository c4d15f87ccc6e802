namespace Platform;

/// <summary>Who runs when in a frame: the values for <see cref="Script.Turn"/> and <see cref="Host.EachFrame"/>, lowest first.</summary>
public static class Turns
{
    /// <summary>The game's entry component: new size, Escape, modifier keys.</summary>
    public const int Entry = -300;

    /// <summary>Moves what moves by itself; before the stage, so that texts it changes are laid out in the same frame.</summary>
    public const int Juggler = -200;

    /// <summary>Touches and "enterFrame", and after all of them the redraw.</summary>
    public const int Stage = -100;

    public const int Scripts = 0;

    /// <summary>Tweens and delayed calls: a call without delay that a touch made follows that touch's dispatch.</summary>
    public const int Tweens = 100;

    public const int TextWatchers = 200;
}
