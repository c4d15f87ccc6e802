/*
 * Setting progress blends each alpha linearly from the value captured when its view was created.
 */
namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Fades many stones at once.</summary>
public class AlphaWrapperAnimator(List<AlphaWrapper> views) : IWrapperAnimator
{
    protected readonly List<AlphaWrapper> _views = views;
    protected double _progress;

    public virtual float progress
    {
        get => (float)_progress;
        set
        {
            _progress = value;
            processPoint(value);
        }
    }

    /// <summary>
    /// Computed from alphaFrom, not the current alpha, so repeated calls don't accumulate: 1 to 0.4
    /// at 0.5 gives 0.7.
    /// </summary>
    public virtual void processPoint(float progress) =>
        _views.ForEach(view => view.wrapper.alpha = view.alphaFrom + view.alphaDiff * progress);
}
