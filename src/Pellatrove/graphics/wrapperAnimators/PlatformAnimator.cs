namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Carries all cells of one platform, which stay together on their way.</summary>
public class PlatformAnimator(List<CellAnimator> cells) : IWrapperAnimator
{
    float _progress;

    public float progress
    {
        get => _progress;
        set
        {
            _progress = value;
            foreach (var cell in cells) cell.progress = value;
        }
    }

    /// <summary>How long the way takes, in seconds. Long ways are travelled faster.</summary>
    /// <param name="speedTime">Milliseconds for the square root of a pixel.</param>
    public float getTime(int speedTime) => MathF.Sqrt(cells.Max(cell => cell.getDistance())) * speedTime / 1000;

    public void onComplete() => cells.ForEach(cell => cell.onComplete());
}
