using quorlin.display;

namespace pellatrove.preloader;

/// <summary>A part of the preloader's picture that may follow the size of the window.</summary>
public class BasePreloaderContainer : Sprite
{
    public virtual void resize(double width, double height) { }
}
