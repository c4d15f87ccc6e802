namespace pellatrove.graphics.gfx;

/// <summary>Asks a stone's picture for an animation that is seen once.</summary>
/// <param name="animId">Some stones take it for the animation's name, others for what follows their own asset id.</param>
/// <param name="delay">In seconds.</param>
public class PlayAnimationData(string animId, float delay, bool single = false)
{
    public string animId = animId;
    public float delay = delay;
    public bool singleInQueue = single;
}
